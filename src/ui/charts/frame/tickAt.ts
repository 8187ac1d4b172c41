import type { ChartDims } from './sharedDims';

export interface ChartPoint {
  x: number | string;
  y: number;
}

export interface TickHighlight {
  tickIndex: number;
  /** Where the tick is, not the finger: from the left edge of the chart. */
  x: number;
}

/** The tick for a finger: the plot is cut into as many bands of equal width as there are ticks. */
export function tickAt(
  fingerX: number,
  data: readonly Pick<ChartPoint, 'x'>[],
  chartWidth: number,
  { padding: { left, right } }: ChartDims,
): TickHighlight | null {
  const count = new Set(data.map(({ x }) => x)).size;
  if (count === 0) return null;
  const plotWidth = chartWidth - left - right;
  const band = Math.floor(((fingerX - left) / plotWidth) * count);
  const tickIndex = Math.min(count - 1, Math.max(0, band));
  return { tickIndex, x: count === 1 ? left : left + (tickIndex * plotWidth) / (count - 1) };
}
