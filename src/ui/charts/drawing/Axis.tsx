import type { ComponentType } from 'react';
import { G, Line } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SvgText } from '@/ui/text/SvgText';
import { useChart } from './Chart';

const labelSize = moderateScale(10);
const titleStyle = () => ({
  fontSize: moderateScale(12),
  fill: `${themeProvider.colors.primary.content}99`,
});
/** Between an axis and its title. */
const titleDistance = moderateScale(20);

export interface AxisTitleProps {
  text: string;
  y: number;
  style: ReturnType<typeof titleStyle>;
}

interface AxisProps {
  ticks?: readonly number[];
  /** About as many round values are marked where `ticks` is missing. */
  tickCount?: number;
  format?(value: number): string;
  gridColor?: string;
  labelColor?: string;
  title?: string;
}

interface BottomAxisProps extends AxisProps {
  TitleComponent?: ComponentType<AxisTitleProps>;
}

function axisColors({ gridColor, labelColor }: AxisProps) {
  const { content } = themeProvider.colors.primary;
  return {
    line: `${content}44`,
    grid: gridColor ?? `${content}18`,
    label: labelColor ?? `${content}66`,
  };
}

export function BottomAxis(props: BottomAxisProps) {
  const { x, left, right, top, bottom } = useChart();
  const { format = String, tickCount = 7, title, TitleComponent = PlainTitle } = props;
  const ticks = props.ticks ?? x.ticks(tickCount);
  const colors = axisColors(props);
  return (
    <G>
      {ticks.map((value) => (
        <G key={value}>
          <Line x1={x(value)} x2={x(value)} y1={top} y2={bottom} stroke={colors.grid} />
          <SvgText
            x={x(value)}
            y={bottom + 2 + labelSize}
            fontSize={labelSize}
            fill={colors.label}
            textAnchor="middle"
          >
            {format(value)}
          </SvgText>
        </G>
      ))}
      <Line x1={left} x2={right} y1={bottom} y2={bottom} stroke={colors.line} />
      {title && <TitleComponent text={title} y={bottom + titleDistance} style={titleStyle()} />}
    </G>
  );
}

function PlainTitle({ text, y, style }: AxisTitleProps) {
  const { left } = useChart();
  return (
    <SvgText {...style} x={left} y={y + style.fontSize}>
      {text}
    </SvgText>
  );
}

export function LeftAxis(props: AxisProps) {
  const { y, left, right, top, bottom } = useChart();
  const { format = String, tickCount = 5, title } = props;
  const ticks = props.ticks ?? y.ticks(tickCount);
  const colors = axisColors(props);
  const titleX = left - titleDistance;
  return (
    <G>
      {ticks.map((value) => (
        <G key={value}>
          <Line x1={left} x2={right} y1={y(value)} y2={y(value)} stroke={colors.grid} />
          <SvgText
            x={left - moderateScale(2)}
            y={y(value) + 0.35 * labelSize}
            fontSize={labelSize}
            fill={colors.label}
            textAnchor="end"
          >
            {format(value)}
          </SvgText>
        </G>
      ))}
      <Line x1={left} x2={left} y1={top} y2={bottom} stroke={colors.line} />
      {title && (
        <SvgText {...titleStyle()} x={titleX} y={bottom} transform={`rotate(-90, ${titleX}, ${bottom})`}>
          {title}
        </SvgText>
      )}
    </G>
  );
}
