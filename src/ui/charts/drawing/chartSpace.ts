import { type ScaleLinear, scaleLinear } from 'd3-scale';
import type { ChartDims } from '../frame/sharedDims';

export type Range = readonly [from: number, to: number];

/** What the axes reach over, in the units of the data. */
export interface ChartDomain {
  x: Range;
  y: Range;
}

/** Room between the data and the ends of the axes, in points. */
export type DomainPadding = number | { x: number; y: number };

export interface ChartSpace {
  /** The plot, which the axes enclose, within the drawing. */
  left: number;
  right: number;
  top: number;
  bottom: number;
  /** Where a value of the data lies in the drawing. */
  x: ScaleLinear<number, number>;
  y: ScaleLinear<number, number>;
}

export interface ChartMeasures {
  size: { width: number; height: number };
  padding: ChartDims['padding'];
  domain: ChartDomain;
  domainPadding: DomainPadding;
}

export function chartSpace({ size, padding, domain, domainPadding }: ChartMeasures): ChartSpace {
  const { left, top } = padding;
  const right = size.width - padding.right;
  const bottom = size.height - padding.bottom;
  const room = typeof domainPadding === 'number' ? { x: domainPadding, y: domainPadding } : domainPadding;
  const x = scaleLinear(domain.x, [left + room.x, right - room.x]);
  const y = scaleLinear(domain.y, [bottom - room.y, top + room.y]);
  return { left, right, top, bottom, x, y };
}
