/*
 * Shows gloss values or gloss offsets as bars through ScanBarChart, with a dashed line at the mean
 * the caller gives. The axis reaches a tenth above the higher of that mean and the greatest value.
 * Where this comes to zero it reaches 1 instead, so that the axis keeps a height.
 */
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import type { ScanValue } from '@/qc/analysis/standardScanData';
import { ScanBarChart } from './ScanBarChart';

interface GlossBarChartProps {
  data?: readonly ScanValue[];
  selectedScanIndex?: number;
  title: string;
  mean: number;
  yAxisLabel?: string;
}

/** The gloss of each scan, or how far it is off, with their mean. */
export function GlossBarChart({
  data,
  mean,
  yAxisLabel = strings.quality_control.gloss_delta_unit,
  ...chart
}: GlossBarChartProps) {
  if (!data?.length) return null;
  return (
    <ScanBarChart
      {...chart}
      data={data}
      top={1.1 * Math.max(mean, ...data.map(({ y }) => y)) || 1}
      decimals={0}
      format={(value) => toFixedText(value, 0)}
      unit={yAxisLabel}
      levels={[{ name: 'x̄', value: mean, dashes: [1, 3] }]}
    />
  );
}
