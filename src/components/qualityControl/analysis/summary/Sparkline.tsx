/*
 * Draws a tiny line chart with coloured dots, scaled to its own lowest and highest value. The
 * width comes from layout, so until a size is known only an empty view of the fixed height is
 * rendered, and the chart follows without moving what lies below.
 */
import { View } from 'react-native';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Chart } from '@/ui/charts/drawing/Chart';
import { Curve } from '@/ui/charts/drawing/Curve';
import { Dots } from '@/ui/charts/drawing/Dots';
import { useComponentSize } from '@/ui/useComponentSize';

interface SparklineProps {
  /** At least two. */
  points: readonly { y: number; color: string }[];
  /**
   * The colour of the line; the dots bring their own.
   */
  color?: string;
}

const height = verticalScale(28);
const padding = { left: 4, right: 4, top: 3, bottom: 3 };

/** How a value went, without axes. */
export function Sparkline({ points, color = brantixColorDefs.blue }: SparklineProps) {
  const [size, onLayout] = useComponentSize();
  // The x of a point is its index, so points stand evenly spaced and the domain ends at
  // points.length - 1.
  const places = points.map((point, x) => ({ ...point, x }));
  const values = points.map(({ y }) => y);
  // Values 2, 5 and 3 give lowest 2 and span 3, so the y domain is 2 to 5. With 4 and 4 the
  // difference is 0, the span falls back to 1 and the domain is 4 to 5.
  const lowest = Math.min(...values);
  // A value that never changes runs along the bottom.
  const span = Math.max(...values) - lowest || 1;
  // Each colour gets one Dots element with all its points. The Set keeps the colours distinct,
  // which they must be as keys.
  const dotColors = [...new Set(points.map((point) => point.color))];
  return (
    <View onLayout={onLayout} style={{ height }}>
      {size && (
        <Chart
          size={{ width: size.width, height }}
          padding={padding}
          domain={{ x: [0, points.length - 1], y: [lowest, lowest + span] }}
          domainPadding={0}
        >
          <Curve straight points={places} color={color} width={1.5} />
          {dotColors.map((fill) => (
            <Dots
              key={fill}
              points={places.filter((place) => place.color === fill)}
              radius={2.5}
              fill={fill}
              stroke={themeProvider.colors.navigation.background}
              strokeWidth={0.5}
            />
          ))}
        </Chart>
      )}
    </View>
  );
}
