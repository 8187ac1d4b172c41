/*
 * Draws the axes of a chart with their grid lines, labels and titles. Each axis takes the scales
 * and edges of the plot from `useChart`, so it must be rendered inside a chart. Values are either
 * given as ticks or picked from the scale, then formatted and turned into places on the screen.
 * The bottom axis leaves out labels that have no room, whereas the right one moves them apart. The
 * left and right axes share the hook that makes their labels.
 */
import type { ComponentType } from 'react';
import { G, Line } from 'react-native-svg';
import { moderateScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SvgText } from '@/ui/text/SvgText';
import { useChart } from './Chart';
import { labelsWithRoom, labelWidth, spreadUpwards, ticksWithDecimals } from './tickLabels';

const defaultLabelSize = moderateScale(10);
const defaultTitleSize = moderateScale(12);
/** Between an axis and its title. */
const titleDistance = moderateScale(20);

interface TitleStyle {
  fontSize: number;
  fill: string;
}

export interface AxisTitleProps {
  text: string;
  y: number;
  style: TitleStyle;
}

/**
 * What all the axes take. `ticks` wins over `tickCount` and `decimals`, which only matter when the
 * values are picked from the scale.
 */
interface AxisProps {
  ticks?: readonly number[];
  /** About as many round values are marked where `ticks` is missing. */
  tickCount?: number;
  /** Only values that so many decimals can tell are marked. */
  decimals?: number;
  /**
   * The index counts the ticks before crowded ones are left out, so it matches the position in
   * `ticks`.
   */
  format?(value: number, index: number): string;
  gridColor?: string;
  labelColor?: string;
  labelSize?: number;
  titleSize?: number;
  title?: string;
}

interface BottomAxisProps extends AxisProps {
  /** The tick whose label always shows, in full color. */
  litTick?: number;
  /** Drawn for an empty title too, when it has more than the title. */
  TitleComponent?: ComponentType<AxisTitleProps>;
}

/**
 * The two digits at the end are the alpha of a hex color: 99 is 153 of 255, or 60%. This works
 * only while the theme's color is written as # and six digits.
 */
const titleStyle = ({ titleSize: fontSize = defaultTitleSize }: AxisProps): TitleStyle => ({
  fontSize,
  fill: `${themeProvider.colors.primary.content}99`,
});

/**
 * Shades of one theme color, by hex alpha: 44 is about 27%, 18 about 9% and 66 is 40%. A color
 * from the caller is used as it is, without added alpha.
 */
function axisColors({ gridColor, labelColor }: AxisProps) {
  const { content } = themeProvider.colors.primary;
  return {
    line: `${content}44`,
    grid: gridColor ?? `${content}18`,
    label: labelColor ?? `${content}66`,
    lit: content,
  };
}

export function BottomAxis(props: BottomAxisProps) {
  const { x, left, right, top, bottom } = useChart();
  const { format = String, tickCount = 7, title, litTick, TitleComponent = PlainTitle } = props;
  const { labelSize = defaultLabelSize } = props;
  // The scale takes `tickCount` as a hint and returns round values, so there can be a few more or
  // fewer.
  const ticks = props.ticks ?? x.ticks(tickCount);
  const labels = ticks.map((value, index) => ({ value, text: format(value, index), place: x(value) }));
  const colors = axisColors(props);
  // Lines and labels are drawn from the same filtered list, so a label without room loses its grid
  // line too. The value is the key, so no tick may occur twice.
  return (
    <G>
      {labelsWithRoom(labels, labelSize, litTick).map(({ value, text, place }) => (
        <G key={value}>
          <Line x1={place} x2={place} y1={top} y2={bottom} stroke={colors.grid} />
          <SvgText
            x={place}
            y={bottom + 2 + labelSize}
            fontSize={labelSize}
            fill={value === litTick ? colors.lit : colors.label}
            textAnchor="middle"
          >
            {text}
          </SvgText>
        </G>
      ))}
      <Line x1={left} x2={right} y1={bottom} y2={bottom} stroke={colors.line} />
      {title !== undefined && (
        <TitleComponent text={title} y={bottom + titleDistance} style={titleStyle(props)} />
      )}
    </G>
  );
}

/**
 * The `y` of an SVG text is its baseline. Adding 0.7 of the font size puts the text below the
 * given height: 8.4 for a size of 12.
 */
function PlainTitle({ text, y, style }: AxisTitleProps) {
  const { left, right } = useChart();
  return (
    <SvgText {...style} x={(left + right) / 2} y={y + 0.7 * style.fontSize} textAnchor="middle">
      {text}
    </SvgText>
  );
}

/** Marks for the heights of a chart. */
function useHeightLabels({
  ticks,
  tickCount = 5,
  decimals,
  format = String,
  labelSize = defaultLabelSize,
}: AxisProps) {
  const { y } = useChart();
  const round = y.ticks(tickCount);
  // Given ticks are taken as they are, even where `decimals` is set; only the round values of the
  // scale are filtered by it.
  const values = ticks ?? (decimals === undefined ? round : ticksWithDecimals(round, decimals));
  return {
    labelSize,
    labels: values.map((value, index) => ({ text: format(value, index), place: y(value) })),
  };
}

export function LeftAxis(props: AxisProps) {
  const { left, right, top, bottom } = useChart();
  const { labelSize, labels } = useHeightLabels(props);
  const { title } = props;
  const colors = axisColors(props);
  // The 0 covers an axis without labels, where `Math.max` would return -Infinity.
  const widest = Math.max(0, ...labels.map(({ text }) => labelWidth(text, labelSize)));
  const middle = (top + bottom) / 2;
  // The title keeps its usual distance until the labels get too wide for it. Before scaling,
  // labels 8 wide leave it at 20, while labels 30 wide push it out to 36.
  const titleX = left - Math.max(titleDistance, widest + moderateScale(6));
  // The title is turned around its own anchor, so it stays centered on the axis and reads from
  // bottom to top. An empty title is left out here, unlike on the bottom axis.
  return (
    <G>
      {labels.map(({ text, place }) => (
        <G key={place}>
          <Line x1={left} x2={right} y1={place} y2={place} stroke={colors.grid} />
          <SvgText
            x={left - moderateScale(2)}
            y={place + 0.35 * labelSize}
            fontSize={labelSize}
            fill={colors.label}
            textAnchor="end"
          >
            {text}
          </SvgText>
        </G>
      ))}
      <Line x1={left} x2={left} y1={top} y2={bottom} stroke={colors.line} />
      {title && (
        <SvgText
          {...titleStyle(props)}
          x={titleX}
          y={middle}
          textAnchor="middle"
          transform={`rotate(-90, ${titleX}, ${middle})`}
        >
          {title}
        </SvgText>
      )}
    </G>
  );
}

/** Names single values, such as a mean. Labels of close ones stand above each other. */
export function RightAxis(props: AxisProps) {
  const { left, right, top, bottom } = useChart();
  const { labelSize, labels } = useHeightLabels(props);
  const colors = axisColors(props);
  // Asks for 1.2 label heights between neighbors, so 12 for a size of 10. Only the labels move:
  // the lines below still use the true places.
  const places = spreadUpwards(
    labels.map(({ place }) => place),
    1.2 * labelSize,
  );
  // The text is the key here, so two values must not be formatted alike.
  return (
    <G>
      {labels.map(({ text, place }, index) => (
        <G key={text}>
          <Line x1={left} x2={right} y1={place} y2={place} stroke={colors.grid} />
          <SvgText
            x={right + moderateScale(4)}
            y={places[index] + 0.35 * labelSize}
            fontSize={labelSize}
            fill={colors.label}
          >
            {text}
          </SvgText>
        </G>
      ))}
      <Line x1={right} x2={right} y1={top} y2={bottom} stroke={colors.line} />
    </G>
  );
}
