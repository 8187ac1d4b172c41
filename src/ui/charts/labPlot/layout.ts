interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

const withMidPoint = (dims: Rectangle) => ({
  dims,
  midPoint: { x: dims.x + dims.width / 2, y: dims.y + dims.height / 2 },
});

/** The drawing of a Lab plot, in its own units. */
export const LAB_PLOT_LAYOUT = {
  viewBox: { width: 600, height: 520 },
  labelSize: 20,
  /** Between the edge of a plot and the middle of its labels. */
  labelDistance: 15,
  cornerRadius: 6,
  markerRadius: 12,
  lightPlot: withMidPoint({ x: 40, y: 40, width: 100, height: 410 }),
  abPlot: withMidPoint({ x: 200, y: 40, width: 360, height: 410 }),
  legend: { y: 502, standardX: 71, sampleX: 365 },
};
