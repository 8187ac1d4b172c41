import { type ScaleLinear, scaleLinear } from 'd3-scale';
import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import Svg from 'react-native-svg';
import type { ChartDims } from '../frame/sharedDims';

export type Range = readonly [from: number, to: number];

/** What the axes reach over, in the units of the data. */
export interface ChartDomain {
  x: Range;
  y: Range;
}

/** Room between the data and the ends of the axes, in points. */
export type DomainPadding = number | { x: number; y: number };

interface ChartSpace {
  /** The plot, which the axes enclose, within the drawing. */
  left: number;
  right: number;
  top: number;
  bottom: number;
  /** Where a value of the data lies in the drawing. */
  x: ScaleLinear<number, number>;
  y: ScaleLinear<number, number>;
}

const ChartContext = createContext<ChartSpace | null>(null);

/** For what is drawn in a chart. */
export function useChart(): ChartSpace {
  const space = useContext(ChartContext);
  if (!space) throw new Error('Series and axes belong into a Chart.');
  return space;
}

interface ChartProps {
  size: { width: number; height: number };
  padding: ChartDims['padding'];
  domain: ChartDomain;
  domainPadding: DomainPadding;
  children?: ReactNode;
}

/** A drawing with a common space for its series and axes. Touches go through it. */
export function Chart({ size, padding, domain, domainPadding, children }: ChartProps) {
  const { width, height } = size;
  const { left, top } = padding;
  const right = width - padding.right;
  const bottom = height - padding.bottom;
  const room = typeof domainPadding === 'number' ? { x: domainPadding, y: domainPadding } : domainPadding;
  const x = scaleLinear(domain.x, [left + room.x, right - room.x]);
  const y = scaleLinear(domain.y, [bottom - room.y, top + room.y]);
  return (
    <View style={[size, { pointerEvents: 'none' }]}>
      <Svg width={width} height={height}>
        <ChartContext value={{ left, right, top, bottom, x, y }}>{children}</ChartContext>
      </Svg>
    </View>
  );
}
