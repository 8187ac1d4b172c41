import { ColorDelta } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { ColorProvider } from '../ColorProvider';
import { type ComparedColor, commonBatches } from '../commonBatches';
import { batchesOfCurves } from './sharedBatch';

/** The corners of the radar, in order. */
export const metamerismIlluminants = ['A', 'D65', 'D50', 'F2', 'F7'] as const satisfies Illuminant[];

export interface MetamerismDifference {
  illuminant: Illuminant;
  difference: number;
}

export interface MetamericPair {
  formula: string;
  sample?: ComparedColor | null;
  standard?: ComparedColor | null;
  observer: Observer;
  batch?: string | null;
}

/** A difference that grows by more than this under another illuminant is worth a warning. */
const noticeableGrowth = 1;

/** Without a curve on both sides nothing is known of other illuminants. */
function differencesUnder(illuminants: readonly Illuminant[], pair: MetamericPair): MetamerismDifference[] {
  const sample = pair.sample?.selectedColor();
  const standard = pair.standard?.selectedColor();
  if (!sample || !standard) return [];
  const [batch] = batchesOfCurves([sample, standard], pair.batch) ?? [];
  if (!batch) {
    // Where no batch is common to both, their main curves have to do.
    const common = commonBatches({ standardWrapper: pair.standard, sampleWrapper: pair.sample });
    if (common.length > 0 || !sample.spectrum() || !standard.spectrum()) return [];
  }
  return illuminants.map((illuminant) => {
    const labOf = (color: ColorProvider) => color.labColor(illuminant, pair.observer, { batch });
    return { illuminant, difference: ColorDelta.compare(pair.formula, labOf(sample), labOf(standard)) };
  });
}

/** How far two colours lie apart under each of the metamerism illuminants; none unless both have a curve. */
export const metamerism = (pair: MetamericPair): MetamerismDifference[] =>
  differencesUnder(metamerismIlluminants, pair);

/** The illuminants that give a match away which looks good under the given one. */
export function metamerismWarnings(illuminant: Illuminant, pair: MetamericPair): MetamerismDifference[] {
  const [inUse, ...differences] = differencesUnder([illuminant, ...metamerismIlluminants], pair);
  return differences.filter(
    (other) => other.illuminant !== illuminant && other.difference > inUse.difference + noticeableGrowth,
  );
}
