import { mean, standardDeviation } from '@/color-science/statistics';
import { toFixedText } from '@/lib/toFixedText';
import type { ScanValue } from '@/qc/analysis/standardScanData';
import { trimmedNumber } from '@/qc/analysis/trimmedNumber';
import { ScanBarChart } from './ScanBarChart';

interface DeltaBarChartProps {
  data?: readonly ScanValue[];
  selectedScanIndex?: number;
  /** Says by which formula the scans differ. */
  unit: string;
  /** Follows the title. */
  suffix: string;
  digits?: number;
}

/** The color difference of each scan, with their mean, and with enough of them the reach of normal scatter. */
export function DeltaBarChart({ data, digits = 2, unit, suffix, ...chart }: DeltaBarChartProps) {
  if (!data) return null;
  const values = data.map(({ y }) => y);
  const average = mean(values);
  const levels = [{ name: 'x̄', value: average, dashes: [1, 3] }];
  if (data.length > 4)
    levels.push({ name: '3σ', value: average + 3 * standardDeviation(values), dashes: [3, 6] });
  const highest = Math.max(...values, ...levels.map(({ value }) => value));
  return (
    <ScanBarChart
      {...chart}
      data={data}
      // Differences that can't be told from none are not blown up to full height.
      top={Math.max(1.1 * highest, 10 / 10 ** digits)}
      decimals={digits}
      format={(value) => (digits >= 4 ? trimmedNumber(value, digits) : toFixedText(value, 2))}
      title={`scan # vs ${unit}${suffix}`}
      unit={unit}
      levels={levels}
    />
  );
}
