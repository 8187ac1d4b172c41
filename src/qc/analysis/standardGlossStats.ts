/*
 * Boils gloss readings down to mean, spread and extremes; an empty list gives zeros, where
 * Math.min() alone would give Infinity.
 */
import { mean, standardDeviation } from '@/color-science/statistics';

export function standardGlossStats(values: readonly number[]) {
  if (values.length === 0) return { mean: 0, variance: 0, stddev: 0, min: 0, max: 0, range: 0 };
  const stddev = standardDeviation(values);
  const min = Math.min(...values);
  const max = Math.max(...values);
  return { mean: mean(values), variance: stddev ** 2, stddev, min, max, range: max - min };
}
