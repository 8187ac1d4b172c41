/*
 * Sets up a DeltaChart with limits: behind the values it paints a zone up to the warn level, one
 * from there to the fail level and one above that. It also marks the mean and, if there is one,
 * the control limit, and names them on a right axis. driftLevels works out both and the top of the
 * chart from the values, the fail level and the digits. That top bounds the left axis as well as
 * the uppermost zone.
 */
import { toFixedText } from '@/lib/toFixedText';
import { driftLevels } from '@/qc/analysis/driftLevels';
import { trimmedNumber } from '@/qc/analysis/trimmedNumber';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Area } from '@/ui/charts/drawing/Area';
import { RightAxis } from '@/ui/charts/drawing/Axis';
import { LevelLine } from '@/ui/charts/drawing/LevelLine';
import { SharedDimsWithBigRightAxis } from '@/ui/charts/frame/sharedDims';
import type { RunPoint } from '../../scanCharts/RunDeltaTooltipText';
import type { ChartBannerProps } from './ChartBanner';
import { DeltaChart } from './DeltaChart';

const { white, yellow, red } = brantixColorDefs;

const { padding } = SharedDimsWithBigRightAxis;
/** Small differences have long numbers. */
const sides = { left: moderateScale(50), right: moderateScale(66) };
/**
 * From four digits up both sides get more room. Below that the spread value is false, which adds
 * nothing, and the shared padding stays.
 */
const dimsFor = (digits: number) => ({
  // The title of the axis needs its room on low screens too.
  padding: { ...padding, bottom: moderateScale(34), ...(digits >= 4 && sides) },
});

interface DriftDetailChartProps extends ChartBannerProps {
  data: readonly RunPoint[];
  /**
   * Has to lie at or below failLevel, since the yellow zone spans from here up to there.
   */
  warnLevel: number;
  failLevel: number;
  /** Decimals of the values. */
  digits?: number;
  yAxisLabel?: string;
  tooltipUnit?: string;
}

/** How a value has moved from run to run, below its limits and within its usual scatter. */
export function DriftDetailChart({
  data,
  warnLevel,
  failLevel,
  digits = 2,
  yAxisLabel = '∆E',
  ...chart
}: DriftDetailChartProps) {
  const { mean, controlLimit, top } = driftLevels(
    data.map(({ y }) => y),
    failLevel,
    digits,
  );
  // The right axis gets its ticks from this list and looks each name up by the index of the tick,
  // so values and names have to stay together in one order.
  const named = [{ name: 'x̄', value: mean }];
  if (controlLimit !== undefined) named.push({ name: '3σ', value: controlLimit });
  // The upper edge of a zone, flat from the first to the last run, in the places counted from 1
  // that DeltaChart uses. With five runs band(3) goes from x 1 to x 5 at height 3.
  const band = (y: number) => [
    { x: 1, y },
    { x: data.length, y },
  ];
  // Title, handlers and tooltipUnit pass through in chart. With 0 digits the left axis is told to
  // use no decimals; otherwise that is left to the axis. Ticks go through trimmedNumber only from
  // four digits up.
  return (
    <DeltaChart
      data={data}
      digits={digits}
      yAxisLabel={yAxisLabel}
      top={top}
      {...chart}
      dims={dimsFor(digits)}
      tickDecimals={digits === 0 ? 0 : undefined}
      formatTick={(value) => (digits >= 4 ? trimmedNumber(value, digits) : String(value))}
    >
      <RightAxis
        ticks={named.map(({ value }) => value)}
        format={(value, index) => `${named[index].name} = ${toFixedText(value, digits)}`}
        labelColor={white}
      />
      <LevelLine y={warnLevel} color={`${yellow}99`} />
      <LevelLine y={failLevel} color={`${red}66`} />
      <Area straight points={band(warnLevel)} color={themeProvider.colors.navigation.background} />
      <Area straight points={band(failLevel)} base={warnLevel} color={yellow} opacity={0.1} />
      <Area straight points={band(top)} base={failLevel} color={red} opacity={0.2} />
      <LevelLine y={mean} color={`${white}99`} dashes={[1, 3]} />
      {controlLimit !== undefined && <LevelLine y={controlLimit} color={`${white}99`} dashes={[3, 6]} />}
    </DeltaChart>
  );
}
