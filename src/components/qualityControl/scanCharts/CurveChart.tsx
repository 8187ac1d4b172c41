/*
 * Draws the reflectance curves of the scans in one chart, with the centroid dashed above them and
 * the selected scan in green on top. All points together set the axes, so each curve fits the same
 * domain. The selected curve is drawn twice, first in its faded white and then in green.
 */
import { toFixedText } from '@/lib/toFixedText';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { BottomAxis, LeftAxis } from '@/ui/charts/drawing/Axis';
import { Curve } from '@/ui/charts/drawing/Curve';
import type { Range } from '@/ui/charts/drawing/chartSpace';
import { PlotArea } from '@/ui/charts/drawing/PlotArea';
import { ChartWrapperWithGestureTooltip } from '@/ui/charts/frame/ChartWrapperWithGestureTooltip';
import { BrantixGradientAxisLabel } from '@/ui/charts/spectral/BrantixGradient';
import { curveFrame } from '@/ui/charts/spectral/curveFrame';
import type { CurvePoint } from '@/ui/charts/spectral/curveOf';
import { curveInWords } from '@/ui/charts/spectral/describeCurves';
import { ChartTitle } from './ChartTitle';

const { white, green, yellow } = brantixColorDefs;
/** Curves closer than this lie upon each other, rather than fill the chart with their noise. */
const leastReach = 0.05;

interface CurveChartProps {
  /** A curve for each scan; an empty one where it has none. */
  data: readonly CurvePoint[][];
  selectedScanIndex?: number;
  title: string;
  centroidCurveData?: readonly CurvePoint[];
}

/** The newest is nearly white, and older ones fade. */
const shadeOf = (index: number, count: number) =>
  white +
  Math.max(255 - (count - index) * 17, 17)
    .toString(16)
    .padStart(2, '0');

/**
 * An empty list would give Infinity and -Infinity; CurveChart returns before it could pass one.
 */
const reach = (values: readonly number[]): Range => [Math.min(...values), Math.max(...values)];

/**
 * Widens a narrow reach to leastReach around its middle, but never below zero. From 0.40 to 0.42,
 * 0.03 is missing, so it becomes 0.385 to 0.435. From 0.01 to 0.02, the lower end stops at 0 and
 * the upper one moves to 0.05.
 */
function reflectanceReach(values: readonly number[]): Range {
  const [lowest, highest] = reach(values);
  const missing = Math.max(0, leastReach - (highest - lowest));
  const from = Math.max(0, lowest - missing / 2);
  return [from, Math.max(highest, from + leastReach)];
}

/** The reflectance of all scans and of their centroid. */
export function CurveChart({ data, selectedScanIndex, title, centroidCurveData }: CurveChartProps) {
  const points = [...data, centroidCurveData ?? []].flat();
  if (points.length === 0) return null;
  // The color ends in its alpha: three scans get cc, dd and ee. From the 14th newest on it stays
  // at 11, so that old curves never vanish.
  const curves = data.map((curve, index) => ({
    scan: index + 1,
    points: curve,
    color: shadeOf(index, data.length),
  }));
  // An index outside the data also gives undefined. Then no green curve is drawn, and the
  // description turns to the centroid, or without one to the newest scan.
  const selected = selectedScanIndex === undefined ? undefined : data[selectedScanIndex];
  return (
    <ChartWrapperWithGestureTooltip
      data={points}
      {...curveFrame}
      height={verticalScale(240)}
      domain={{ x: reach(points.map(({ x }) => x)), y: reflectanceReach(points.map(({ y }) => y)) }}
      enableGestures={false}
      TitleComponent={<ChartTitle title={title} />}
      description={[title, ...curveInWords(selected ?? centroidCurveData ?? data.at(-1) ?? [])]}
    >
      <BottomAxis
        title="Wavelength (nm)"
        titleSize={moderateScale(10)}
        TitleComponent={BrantixGradientAxisLabel}
      />
      <LeftAxis title="Reflectance (%)" decimals={2} format={(value) => toFixedText(100 * value, 0)} />
      <PlotArea>
        {curves.map(({ scan, ...curve }) => (
          <Curve key={scan} {...curve} width={2} />
        ))}
        {centroidCurveData && <Curve points={centroidCurveData} color={`${yellow}aa`} dashes={[10, 4]} />}
        {selected && <Curve points={selected} color={green} width={2} />}
      </PlotArea>
    </ChartWrapperWithGestureTooltip>
  );
}
