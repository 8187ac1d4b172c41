import { area, curveLinear, curveNatural } from 'd3-shape';
import { Path } from 'react-native-svg';
import { useChart } from './Chart';
import type { SeriesPoint } from './Curve';

interface AreaProps {
  points: readonly SeriesPoint[];
  color: string;
  opacity?: number;
  /** The value from which it reaches up to the points. */
  base?: number;
  straight?: boolean;
}

/** What lies below a curve. Two points of the same height make a band. */
export function Area({ points, color, opacity, base = 0, straight = false }: AreaProps) {
  const { x, y } = useChart();
  const path = area<SeriesPoint>(
    (point) => x(point.x),
    y(base),
    (point) => y(point.y),
  ).curve(straight ? curveLinear : curveNatural)(points);
  return <Path d={path ?? ''} fill={color} fillOpacity={opacity} />;
}
