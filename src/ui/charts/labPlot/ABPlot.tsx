/*
 * Draws a rounded field of colour gradients with four coloured half axes, the standard as a circle
 * in the middle and the sample as a square. Colours, label texts and the sample's position come
 * ready from the helper, and the layout constants give the measures. All is drawn from the field's
 * own top left corner, as the outer group moves it into place. Labels and markers come after the
 * clipped group, so the rounded edge doesn't cut them off.
 */
import { Circle, ClipPath, Defs, G, Line, LinearGradient, Rect, Stop } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { useDrawingId } from '../../useDrawingId';
import { LabelText } from './LabelText';
import type { LabPlotHelper } from './LabPlotHelper';
import { LAB_PLOT_LAYOUT } from './layout';

const { cornerRadius, labelDistance, markerRadius, abPlot } = LAB_PLOT_LAYOUT;
const { x: left, y: top, width, height } = abPlot.dims;
/**
 * Relative to the field, not to the whole drawing.
 */
const center = { x: width / 2, y: height / 2 };

/**
 * Each runs from the center to the middle of one side. It is drawn twice, 6 wide in the axis color
 * and then 5 wide in its own, which leaves a thin edge on both sides.
 */
const halfAxes = [
  { color: 'green', x2: 0, y2: center.y },
  { color: 'red', x2: width, y2: center.y },
  { color: 'yellow', x2: center.x, y2: 0 },
  { color: 'blue', x2: center.x, y2: height },
];

/** Hue and chroma of the sample beside its standard. */
export function ABPlot({ helper }: { helper: LabPlotHelper }) {
  const id = useDrawingId();
  // The sample's position is a share of width and height, counted from the top left: 0.5 and 0.5
  // lie on the standard. Without one, no square is drawn.
  const { axisColor, samplePosition, labelText } = helper.ABPlot;
  const marker = { stroke: axisColor, strokeWidth: 2 };
  return (
    <G transform={`translate(${left}, ${top})`}>
      <Defs>
        <ClipPath id={id}>
          <Rect width={width} height={height} rx={cornerRadius} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>
        <Bands bands={helper.bands} />
        {halfAxes.map(({ color, ...end }) => (
          <G key={color}>
            <Line x1={center.x} y1={center.y} {...end} stroke={axisColor} strokeWidth={6} />
            <Line x1={center.x} y1={center.y} {...end} stroke={color} strokeWidth={5} />
          </G>
        ))}
        <Rect
          width={width}
          height={height}
          rx={cornerRadius}
          fill="none"
          stroke={themeProvider.colors.primary.content}
          strokeWidth={2}
        />
      </G>
      <LabelText x={center.x} y={-labelDistance}>
        {labelText.top}
      </LabelText>
      <LabelText x={center.x} y={height + labelDistance}>
        {labelText.bottom}
      </LabelText>
      <UprightLabel x={-labelDistance}>{labelText.left}</UprightLabel>
      <UprightLabel x={width + labelDistance}>{labelText.right}</UprightLabel>
      <Circle cx={center.x} cy={center.y} r={markerRadius} fill={helper.standardLab.toHex()} {...marker} />
      {samplePosition && (
        <Rect
          x={samplePosition.x * width - markerRadius}
          y={samplePosition.y * height - markerRadius}
          width={2 * markerRadius}
          height={2 * markerRadius}
          fill="none"
          {...marker}
        />
      )}
    </G>
  );
}

/**
 * Turns around its own anchor, so the text reads upwards while x and the middle height stay as
 * given.
 */
const UprightLabel = ({ x, children }: { x: number; children: string }) => (
  <LabelText x={x} y={center.y} transform={`rotate(-90, ${x}, ${center.y})`}>
    {children}
  </LabelText>
);

/**
 * Paints one strip per row, from the top down, each a gradient through the row's colors from left
 * to right. A row needs at least two colors, since stops are spaced by their number less one: five
 * colors stop at 0, 0.25, 0.5, 0.75 and 1.
 */
function Bands({ bands }: { bands: string[][] }) {
  const id = useDrawingId();
  // At height 200, ten rows are 20 each: the second is painted from 19 to 40. The first starts at
  // -1, which the clip path around the strips cuts off.
  const bandHeight = height / bands.length;
  return (
    <>
      <Defs>
        {bands.map((colors, band) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a band is known by its place
          <LinearGradient key={band} id={`${id}-${band}`} x1={0} x2={1} y1={0} y2={0}>
            {colors.map((color, stop) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a stop is known by its place
              <Stop key={stop} offset={stop / (colors.length - 1)} stopColor={color} />
            ))}
          </LinearGradient>
        ))}
      </Defs>
      {bands.map((_, band) => (
        <Rect
          // biome-ignore lint/suspicious/noArrayIndexKey: a band is known by its place
          key={band}
          // Neighbours overlap, or a seam would show between them.
          y={band * bandHeight - 1}
          width={width}
          height={bandHeight + 1}
          fill={`url(#${id}-${band})`}
        />
      ))}
    </>
  );
}
