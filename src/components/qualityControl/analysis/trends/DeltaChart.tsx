/*
 * Draws one value per run as a line over a filled area, with a banner, two axes and a tooltip for
 * the touched run. The frame reports touches as a tick index, which is kept as state here and
 * picks the point for the marker, the lit tick and the tooltip. Callers add layers of their own as
 * children, which are rendered first and so lie below the values.
 */
import { type ReactNode, useState } from 'react';
import { toFixedText } from '@/lib/toFixedText';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { moderateScale } from '@/theme/scaling';
import { Area } from '@/ui/charts/drawing/Area';
import { BottomAxis, LeftAxis } from '@/ui/charts/drawing/Axis';
import { Bars } from '@/ui/charts/drawing/Bars';
import { Curve } from '@/ui/charts/drawing/Curve';
import { Dot } from '@/ui/charts/drawing/Dot';
import { ChartWrapperWithGestureTooltip } from '@/ui/charts/frame/ChartWrapperWithGestureTooltip';
import type { ChartDims } from '@/ui/charts/frame/sharedDims';
import type { TickHighlight } from '@/ui/charts/frame/tickAt';
import { CenteringToolTip } from '../../scanCharts/CenteringToolTip';
import { RunDeltaTooltipText, type RunPoint } from '../../scanCharts/RunDeltaTooltipText';
import { runPointName } from '../../scanCharts/runPointName';
import { ChartBanner, type ChartBannerProps } from './ChartBanner';

const { blue, white } = brantixColorDefs;

interface DeltaChartProps extends ChartBannerProps {
  data: readonly RunPoint[];
  dims: ChartDims;
  /** What the left axis reaches up to. */
  top: number;
  yAxisLabel: string;
  /**
   * Writes the ticks of the left axis only; description and tooltip go by digits.
   */
  formatTick(value: number): string;
  tickDecimals?: number;
  /**
   * In the description yAxisLabel stands in when this is missing. The tooltip text gets it as it
   * is.
   */
  tooltipUnit?: string;
  digits: number;
  /** Drawn below the values. */
  children: ReactNode;
}

/** A value for each run. The touched one tells its own. */
export function DeltaChart({
  data,
  dims,
  top,
  yAxisLabel,
  formatTick,
  tickDecimals,
  tooltipUnit,
  digits,
  children,
  ...banner
}: DeltaChartProps) {
  // Null while nothing is touched, which also takes the tooltip away.
  const [highlight, setHighlight] = useState<TickHighlight | null>(null);
  // Here x is the place of a run counted from 1, not the x it came with. Runs 4, 7 and 9 stand at
  // 1, 2 and 3, evenly spaced, and the bottom axis turns place 2 back into data[1].x, which is 7.
  const points = data.map(({ y }, index) => ({ x: index + 1, y }));
  // tickIndex counts from 0 like the array. If it points past the end, touched is undefined and
  // the marker is left out.
  const touched = highlight ? points[highlight.tickIndex] : undefined;
  // The touched run gets a thin bar up to top as a guide, with the dot rendered after it so that
  // it lies over the bar.
  return (
    <ChartWrapperWithGestureTooltip
      data={data}
      dims={dims}
      // From the first to the last run, as the frame reckons touches. A single run stands in the middle.
      domain={{ x: points.length > 1 ? [1, points.length] : [0, 2], y: [0, top] }}
      onTickHighlight={setHighlight}
      TitleComponent={<ChartBanner {...banner} />}
      description={[
        banner.title,
        ...data.map(
          (point) => `${runPointName(point)} ${toFixedText(point.y, digits)} ${tooltipUnit ?? yAxisLabel}`,
        ),
      ]}
      ToolTipComponent={
        highlight && (
          <CenteringToolTip highlightEvent={highlight}>
            <RunDeltaTooltipText
              data={data}
              digits={digits}
              highlightEvent={highlight}
              valueUnit={tooltipUnit}
            />
          </CenteringToolTip>
        )
      }
    >
      {children}
      <Area straight points={points} color={blue} opacity={0.3} />
      <Curve straight points={points} color={blue} />
      {touched && (
        <>
          <Bars points={[{ x: touched.x, y: top }]} color={blue} width={2} />
          <Dot {...touched} radius={moderateScale(5)} fill={blue} stroke={white} strokeWidth={2} />
        </>
      )}
      <BottomAxis
        title="Run #"
        ticks={points.map(({ x }) => x)}
        format={(place) => String(data[place - 1]?.x)}
        litTick={touched?.x}
      />
      <LeftAxis title={yAxisLabel} decimals={tickDecimals} format={formatTick} />
    </ChartWrapperWithGestureTooltip>
  );
}
