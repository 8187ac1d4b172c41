import { ColorDelta } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { ComparedColor } from '../commonBatches';
import { comparedBatch, extractMatchingLabs } from './extractMatchingLabs';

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

function differenceUnder(illuminant: Illuminant, pair: MetamericPair): MetamerismDifference[] {
  const [sample, standard] = extractMatchingLabs(
    pair.sample,
    pair.standard,
    illuminant,
    pair.observer,
    pair.batch,
  );
  return sample && standard
    ? [{ illuminant, difference: ColorDelta.compare(pair.formula, sample, standard) }]
    : [];
}

/** Without a curve on both sides nothing is known of other illuminants. */
function haveCurves({ sample, standard, batch: wanted }: MetamericPair): boolean {
  const batch = comparedBatch(sample, standard, wanted);
  return [sample, standard].every((wrapper) => wrapper?.selectedColor()?.spectrum({ batch }));
}

/** How far two colours lie apart under each of the metamerism illuminants; none unless both have a curve. */
export const metamerism = (pair: MetamericPair): MetamerismDifference[] =>
  haveCurves(pair) ? metamerismIlluminants.flatMap((illuminant) => differenceUnder(illuminant, pair)) : [];

/** The illuminants that give a match away which looks good under the given one. */
export function metamerismWarnings(illuminant: Illuminant, pair: MetamericPair): MetamerismDifference[] {
  const differences = metamerism(pair);
  const [inUse] = differences.length > 0 ? differenceUnder(illuminant, pair) : [];
  return differences.filter(
    (other) => other.illuminant !== illuminant && other.difference > inUse.difference + noticeableGrowth,
  );
}
