import { mean, standardDeviation } from '@/color-science/statistics';

export interface DriftLevels {
  mean: number;
  /** Where normal scatter ends. One value scatters nowhere. */
  controlLimit?: number;
  /** What the chart reaches up to. */
  top: number;
}

export function driftLevels(values: readonly number[], failLevel: number, digits: number): DriftLevels {
  const average = mean(values);
  const controlLimit = values.length > 1 ? average + 3 * standardDeviation(values) : undefined;
  // OKLab differences are a hundred times smaller than others.
  const unit = digits >= 4 ? 0.01 : 1;
  const highest = Math.max(0, failLevel, controlLimit ?? 0, ...values) || unit;
  return { mean: average, controlLimit, top: 1.25 * highest + 0.5 * unit };
}
