import { Path } from 'react-native-svg';
import { useChart } from './Chart';
import type { SeriesPoint } from './Curve';

interface DotsProps {
  points: readonly SeriesPoint[];
  /** In points. */
  radius: number;
  fill: string;
  stroke?: string;
  strokeWidth?: number;
}

/** Many equal dots in one shape, which is drawn much faster than as many shapes. */
export function Dots({ points, radius, ...look }: DotsProps) {
  const { x, y } = useChart();
  const half = `a${radius},${radius} 0 1,0`;
  const circle = (point: SeriesPoint) =>
    `M${(x(point.x) - radius).toFixed(1)},${y(point.y).toFixed(1)}${half} ${2 * radius},0${half} ${-2 * radius},0`;
  return <Path d={points.map(circle).join('')} {...look} />;
}
