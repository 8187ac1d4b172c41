/*
 * Draws numbered scans as bars with level lines, and a tooltip for the one being touched. The
 * chart wrapper reports the touched tick into state, and from that come the blue bar, the lit tick
 * and the tooltip. Bars lie in three layers, all in white, then the selected one in green, then
 * the touched one in blue, so touch wins over selection on the same scan.
 */
import { useState } from 'react';
import { toFixedText } from '@/lib/toFixedText';
import type { ScanValue } from '@/qc/analysis/standardScanData';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { BottomAxis, LeftAxis, RightAxis } from '@/ui/charts/drawing/Axis';
import { Bars } from '@/ui/charts/drawing/Bars';
import { LevelLine } from '@/ui/charts/drawing/LevelLine';
import { ChartWrapperWithGestureTooltip } from '@/ui/charts/frame/ChartWrapperWithGestureTooltip';
import type { TickHighlight } from '@/ui/charts/frame/tickAt';
import { CenteringToolTip } from './CenteringToolTip';
import { ChartTitle } from './ChartTitle';
import { ToolTipLines } from './ToolTipLines';

const { white, green, blue } = brantixColorDefs;
/** Small differences have long numbers. */
const dimsFor = (decimals: number) => ({
  padding: {
    left: moderateScale(decimals >= 4 ? 58 : 48),
    right: moderateScale(decimals >= 4 ? 66 : 54),
    top: verticalScale(10),
    bottom: verticalScale(36),
  },
});

interface Level {
  /**
   * Also the key of its line, so names must differ within a chart.
   */
  name: string;
  value: number;
  dashes: number[];
}

interface ScanBarChartProps {
  /**
   * Here x is the scan number from 1, not an index. The domain runs from 0 to one past the count,
   * so five scans stand at 1 to 5 between 0 and 6, with room for the outer bars.
   */
  data: readonly ScanValue[];
  selectedScanIndex?: number;
  title: string;
  /** What the left axis reaches up to. */
  top: number;
  /**
   * Sets the digits of tooltip, description and levels. From 4 on, the chart also gets wider side
   * margins.
   */
  decimals: number;
  /**
   * Serves the left axis only; the other texts go by decimals.
   */
  format(value: number): string;
  unit: string;
  /**
   * The right axis gets these values as ticks and looks up each text by its index, so both must
   * keep the same order.
   */
  levels: readonly Level[];
}

/** A bar for each scan. The touched one tells its value. */
export function ScanBarChart({
  data,
  selectedScanIndex,
  title,
  top,
  decimals,
  format,
  unit,
  levels,
}: ScanBarChartProps) {
  const [highlight, setHighlight] = useState<TickHighlight | null>(null);
  const textOf = ({ name, value }: Level) => `${name} = ${toFixedText(value, decimals)}`;
  // Selection counts from 0 and scans from 1, so index 2 finds the scan with x = 3. Without a
  // selection nothing matches, and the green layer stays empty.
  const selected = data.filter(({ x }) => x - 1 === selectedScanIndex);
  // A list because Bars takes one, though it holds at most one scan as long as the numbers are
  // distinct. If the highlighted tick fits no scan it is empty, and no tooltip shows.
  const touched = data.filter(({ x }) => x - 1 === highlight?.tickIndex);
  return (
    <ChartWrapperWithGestureTooltip
      data={data}
      dims={dimsFor(decimals)}
      domain={{ x: [0, data.length + 1], y: [0, top] }}
      enableGestures={data.length > 1}
      onTickHighlight={setHighlight}
      TitleComponent={<ChartTitle title={title} />}
      description={[
        title,
        ...data.map(({ x, y }) => `scan ${x} ${toFixedText(y, decimals)} ${unit}`),
        ...levels.map(textOf),
      ]}
      ToolTipComponent={
        highlight &&
        touched[0] && (
          <CenteringToolTip highlightEvent={highlight}>
            <ToolTipLines
              label={`scan ${touched[0].x}`}
              value={`${toFixedText(touched[0].y, decimals)} ${unit}`}
              valueSize={themeProvider.textSizes.massive}
            />
          </CenteringToolTip>
        )
      }
    >
      <BottomAxis
        title="scan #"
        ticks={data.map(({ x }) => x)}
        litTick={touched[0]?.x}
        labelSize={moderateScale(12)}
        titleSize={moderateScale(14)}
      />
      <LeftAxis
        title={unit}
        decimals={decimals}
        format={format}
        labelSize={moderateScale(12)}
        titleSize={moderateScale(14)}
      />
      {levels.map(({ name, value, dashes }) => (
        <LevelLine key={name} y={value} color={`${white}99`} dashes={dashes} />
      ))}
      <Bars points={data} color={white} />
      <Bars points={selected} color={green} />
      <Bars points={touched} color={blue} />
      <RightAxis
        ticks={levels.map(({ value }) => value)}
        format={(_, index) => textOf(levels[index])}
        labelColor={white}
      />
    </ChartWrapperWithGestureTooltip>
  );
}
