import { curveNatural, line } from 'd3-shape';
import { Path } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { useChart } from './Chart';

interface CurveProps {
  points: readonly { x: number; y: number }[];
  color: string;
  dashed?: boolean;
}

/** A smooth line through its points. */
export function Curve({ points, color, dashed = false }: CurveProps) {
  const { x, y } = useChart();
  const path = line<CurveProps['points'][number]>(
    (point) => x(point.x),
    (point) => y(point.y),
  ).curve(curveNatural)(points);
  return (
    <Path
      d={path ?? ''}
      fill="none"
      stroke={color}
      strokeWidth={moderateScale(2)}
      strokeDasharray={dashed ? [4, 4] : undefined}
    />
  );
}
