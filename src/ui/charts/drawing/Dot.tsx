/*
 * Draws one circle at a data point, with an optional label in or above it. The scales of the
 * surrounding chart turn the point into a place in the drawing, from which circle and label are
 * both set.
 */
import { Circle } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { SvgText } from '@/ui/text/SvgText';
import { useChart } from './Chart';
import type { SeriesPoint } from './Curve';

interface DotProps extends SeriesPoint {
  /** In points. */
  radius: number;
  fill: string;
  stroke?: string;
  strokeWidth?: number;
  /** Stands in the middle of the dot. */
  label?: string;
  /** Puts it above the dot, where it has room. */
  isLabelAbove?: boolean;
  labelColor?: string;
  labelSize?: number;
}

export function Dot({
  label,
  labelColor,
  labelSize = moderateScale(10),
  isLabelAbove,
  radius,
  ...dot
}: DotProps) {
  const space = useChart();
  const x = space.x(dot.x);
  const y = space.y(dot.y);
  // The place is that of the baseline, so 0.35 of the size lowers centred text: at y 50 and size
  // 10 to 53.5.
  const labelY = isLabelAbove ? y - radius - moderateScale(4) : y + 0.35 * labelSize;
  return (
    <>
      <Circle cx={x} cy={y} r={radius} fill={dot.fill} stroke={dot.stroke} strokeWidth={dot.strokeWidth} />
      {label && (
        <SvgText x={x} y={labelY} fontSize={labelSize} fill={labelColor} textAnchor="middle">
          {label}
        </SvgText>
      )}
    </>
  );
}
