import type { ColorReading } from '@/color/ColorReading';
import { mean } from '@/color-science/statistics';

type Measured = Pick<ColorReading, 'gloss'>;

/**
 * In gloss units. Readings hold hundredths, of which one is a unit: rounded, 0.55 and 0.50 lie exactly five apart,
 * and so on a limit of five.
 */
export const glossGU = ({ gloss }: Measured): number | undefined =>
  Number.isFinite(gloss?.gloss) ? Math.round(100 * Number(gloss?.gloss)) : undefined;

/** The mean of those readings that have gloss. */
export function meanGlossGU(readings: readonly Measured[]): number | undefined {
  const measured = readings.flatMap((reading) => glossGU(reading) ?? []);
  return measured.length > 0 ? mean(measured) : undefined;
}

export function glossDeltaForSample(targetGU: number | null | undefined, reading: Measured): number | null {
  const measured = glossGU(reading);
  return typeof targetGU === 'number' && measured !== undefined ? Math.abs(measured - targetGU) : null;
}

/** How far the samples' gloss strays from the standard's, on average and at worst. Null where nothing can be compared. */
export function glossDeltas(targetGU: number | null | undefined, readings: readonly Measured[]) {
  const deltas = readings.flatMap((reading) => glossDeltaForSample(targetGU, reading) ?? []);
  return deltas.length > 0
    ? { meanGlossDelta: mean(deltas), maxGlossDelta: Math.max(...deltas) }
    : { meanGlossDelta: null, maxGlossDelta: null };
}
