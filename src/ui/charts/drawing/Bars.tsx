import { Rect } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { useChart } from './Chart';
import type { SeriesPoint } from './Curve';

interface BarsProps {
  points: readonly SeriesPoint[];
  color: string;
  width?: number;
}

/** They stand on the value 0, one apart, and get thinner where they would touch. */
export function Bars({ points, color, width = moderateScale(10) }: BarsProps) {
  const { x, y } = useChart();
  const drawnWidth = Math.min(width, 0.7 * (x(1) - x(0)));
  return points.map((point) => (
    <Rect
      key={point.x}
      x={x(point.x) - drawnWidth / 2}
      y={y(point.y)}
      width={drawnWidth}
      height={Math.max(0, y(0) - y(point.y))}
      fill={color}
    />
  ));
}
