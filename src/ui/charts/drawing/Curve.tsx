import { curveLinear, curveNatural, line } from 'd3-shape';
import { Path } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { useChart } from './Chart';

export interface SeriesPoint {
  x: number;
  y: number;
}

interface CurveProps {
  points: readonly SeriesPoint[];
  color: string;
  width?: number;
  /** Lengths of dash and gap. */
  dashes?: number[];
  /** From point to point, in place of a smooth line through all. */
  straight?: boolean;
}

/** A line through its points. */
export function Curve({ points, color, width = moderateScale(2), dashes, straight = false }: CurveProps) {
  const { x, y } = useChart();
  const path = line<SeriesPoint>(
    (point) => x(point.x),
    (point) => y(point.y),
  ).curve(straight ? curveLinear : curveNatural)(points);
  return (
    <Path
      d={path ?? ''}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeDasharray={dashes}
      strokeLinecap={dashes ? 'butt' : 'round'}
      strokeLinejoin="round"
    />
  );
}
