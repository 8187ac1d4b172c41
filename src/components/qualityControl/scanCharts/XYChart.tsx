/*
 * Draws differences as dots around a yellow diamond at the origin, on two axes that both run from
 * -axisRange to axisRange. The wrapper sets up the chart that its children draw into, which is why
 * Centroid, who asks useChart for the scales, has to stand inside it. Children are drawn in their
 * order: axes, rings, diamond, joining line, dots, and last the selected dot once more, larger and
 * in green, so that no neighbour covers it. A press on the plot is turned into a datum before it
 * reaches the caller.
 */
import type { ReactNode } from 'react';
import { Polygon } from 'react-native-svg';
import { useAppDims } from '@/app/hooks/storeHooks';
import { contrastingHex } from '@/color/contrastingHex';
import { toFixedText } from '@/lib/toFixedText';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { BottomAxis, LeftAxis } from '@/ui/charts/drawing/Axis';
import { useChart } from '@/ui/charts/drawing/Chart';
import { Curve } from '@/ui/charts/drawing/Curve';
import { Dot } from '@/ui/charts/drawing/Dot';
import { dotAt } from '@/ui/charts/drawing/dotAt';
import { ChartWrapperWithGestureTooltip } from '@/ui/charts/frame/ChartWrapperWithGestureTooltip';
import { ChartTitle } from './ChartTitle';

const { white, green, yellow, almostBlack } = brantixColorDefs;
const dims = {
  padding: {
    left: moderateScale(48),
    right: moderateScale(28),
    top: moderateScale(20),
    bottom: moderateScale(50),
  },
};
const domainPadding = { x: moderateScale(10), y: moderateScale(20) };

/** A difference to the standard, which is the origin. */
export interface ScatterDatum {
  x: number;
  y: number;
  /** The index of the scan; its number stands in the dot. */
  i?: number;
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
}

interface XYChartProps<Datum extends ScatterDatum> {
  data: readonly Datum[];
  selectedScanIndex?: number;
  title: string;
  xAxisTitle: string;
  yAxisTitle: string;
  /** How far the axes reach to both sides. */
  axisRange: number;
  /** Drawn below everything else. */
  Rings?: ReactNode;
  labelFor?(datum: Datum): string;
  /** For labels that are too long for a dot. */
  areLabelsAbove?: boolean;
  onDatumPress?(datum: Datum): void;
  /** Joins the dots in their order. */
  connectData?: boolean;
  xTickCount?: number;
  tickFormat?(value: number): string;
}

/**
 * Counts from one: i = 0 is labelled 1. A datum without i gets no number, rather than its place in
 * the data.
 */
const numberOf = ({ i }: ScatterDatum) => (i === undefined ? '' : String(i + 1));

/** Differences to a standard in two directions. */
export function XYChart<Datum extends ScatterDatum>({
  data,
  selectedScanIndex,
  title,
  xAxisTitle,
  yAxisTitle,
  axisRange,
  Rings,
  labelFor = numberOf,
  areLabelsAbove = false,
  onDatumPress,
  connectData = false,
  xTickCount = 5,
  tickFormat,
}: XYChartProps<Datum>) {
  // In a window 400 wide and 800 high, 0.4 * 800 = 320 and 0.7 * 400 = 280, so the size is 280
  // unless verticalScale(200) exceeds it.
  const { width, height } = useAppDims();
  // In a low window the page scrolls: less couldn't hold the axes.
  const size = Math.max(verticalScale(200), Math.min(0.4 * height, 0.7 * width));
  // The place in the data serves as React key, because i is optional and so can't identify a dot.
  const dots = data.map((datum, index) => ({ order: index, datum }));
  // A position in data, not compared with i: data must stand in the order of the scans for the
  // right dot to be marked. An index past the end finds nothing, and no dot is marked.
  const selected = selectedScanIndex === undefined ? undefined : data[selectedScanIndex];
  // For the description alone, which needs a text for each value and so falls back to two
  // decimals. The axes get tickFormat as it is, even when undefined.
  const figure = tickFormat ?? ((value: number) => toFixedText(value, 2));
  const axis = { format: tickFormat, labelSize: moderateScale(12), titleSize: moderateScale(14) };
  return (
    <ChartWrapperWithGestureTooltip
      data={data}
      dims={dims}
      width={size}
      height={size + verticalScale(30)}
      domain={{ x: [-axisRange, axisRange], y: [-axisRange, axisRange] }}
      domainPadding={domainPadding}
      enableGestures={false}
      onPlotPress={
        onDatumPress &&
        ((place, space) => {
          // A press that meets no dot is dropped. Without onDatumPress the wrapper gets no press
          // handler in the first place.
          const datum = dotAt(place, data, space);
          if (datum) onDatumPress(datum);
        })
      }
      TitleComponent={<ChartTitle title={title} />}
      description={[
        title,
        ...data.map((datum, index) =>
          [index + 1, xAxisTitle, figure(datum.x), yAxisTitle, figure(datum.y)].join(' '),
        ),
      ]}
    >
      <BottomAxis {...axis} title={xAxisTitle} tickCount={xTickCount} />
      <LeftAxis {...axis} title={yAxisTitle} />
      {Rings}
      <Centroid />
      {connectData && <Curve straight points={data} color={`${white}2B`} width={moderateScale(1)} />}
      {dots.map(({ order, datum }) => (
        <Dot
          key={order}
          x={datum.x}
          y={datum.y}
          radius={moderateScale(6)}
          fill={datum.fill ?? white}
          stroke={datum.stroke}
          strokeWidth={datum.strokeWidth}
          label={labelFor(datum)}
          isLabelAbove={areLabelsAbove}
          labelColor={areLabelsAbove ? white : almostBlack}
        />
      ))}
      {selected && (
        <Dot
          x={selected.x}
          y={selected.y}
          radius={moderateScale(8)}
          fill={green}
          stroke={contrastingHex(white)}
          strokeWidth={2}
          label={numberOf(selected)}
          labelColor={almostBlack}
        />
      )}
    </ChartWrapperWithGestureTooltip>
  );
}

/** What all is measured against. */
function Centroid() {
  // Both are functions from a value on the axis to a position in the drawing, so x(0) and y(0)
  // give the place of the standard.
  const { x, y } = useChart();
  const radius = moderateScale(3);
  // The four corners lie one radius from this centre. With left 100, top 80 and radius 3 they are
  // 97,80 then 100,77 then 103,80 then 100,83.
  const [left, top] = [x(0), y(0)];
  return (
    <Polygon
      points={`${left - radius},${top} ${left},${top - radius} ${left + radius},${top} ${left},${top + radius}`}
      fill={yellow}
    />
  );
}
