import { ciede2000 } from '@/color-science/ciede2000';
import { mean } from '@/color-science/statistics';
import type { ColorReading } from '../ColorReading';
import { averageOfScans } from './averageOfScans';

/** From here on a scan strays from the others, in CIEDE2000 units. */
export const SCAN_OUTLIER_DELTA_E = 2;

/** How far each scan lies from the average of all, in CIEDE2000 units. */
export function centroidDeltaEs(readings: readonly ColorReading[]): number[] {
  const centroid = readings.length > 1 ? averageOfScans(readings)?.toLab() : undefined;
  return readings.map((reading) => (centroid ? ciede2000(reading.toLab(), centroid) : 0));
}

/** Positions of the scans that lie farther than the threshold from the mean of all others. */
export function outlierIndices(
  readings: readonly ColorReading[],
  threshold: number = SCAN_OUTLIER_DELTA_E,
): number[] {
  if (readings.length < 3) return [];
  const labs = readings.map((reading) => reading.toLab());
  return labs.flatMap((lab, index) => {
    const others = labs.filter((_, other) => other !== index);
    const meanOf = (axis: 'L' | 'a' | 'b') => mean(others.map((other) => other[axis]));
    const distance = ciede2000(lab, { L: meanOf('L'), a: meanOf('a'), b: meanOf('b') });
    return distance > threshold ? index : [];
  });
}

/** Those that were measured, as fractions: 1 stands for 100 gloss units. */
export const glossValues = (readings: readonly ColorReading[]): number[] =>
  readings.flatMap(({ gloss }) => (gloss && !Number.isNaN(gloss.gloss) ? gloss.gloss : []));
