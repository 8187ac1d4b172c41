import { Ellipse } from 'react-native-svg';
import { useChart } from '@/ui/charts/drawing/Chart';

interface RangeRingProps {
  /** In the units of the data. */
  xRadius: number;
  yRadius: number;
  stroke?: string;
  fill?: string;
  /** Lengths of dash and gap; none for a solid line. */
  dashes?: number[];
}

/** A tolerance around the origin of a chart. */
export function RangeRing({
  xRadius,
  yRadius,
  stroke = '#FFFFFF66',
  fill = '#00FF000A',
  dashes = [4, 4],
}: RangeRingProps) {
  const { x, y } = useChart();
  return (
    <Ellipse
      cx={x(0)}
      cy={y(0)}
      rx={x(xRadius) - x(0)}
      ry={y(0) - y(yRadius)}
      stroke={stroke}
      fill={fill}
      strokeDasharray={dashes.length > 0 ? dashes : undefined}
    />
  );
}
