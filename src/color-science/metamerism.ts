import { ColorDelta } from './ColorDelta';
import type { Illuminant, Observer } from './conditions';
import type { Lab } from './Lab';

/** The corners of the radar, in order. */
export const metamerismIlluminants = ['A', 'D65', 'D50', 'F2', 'F7'] as const satisfies Illuminant[];

export interface MetamerismDifference {
  illuminant: Illuminant;
  difference: number;
}

/** A colour that knows its Lab under each illuminant. */
export interface ColorSource {
  labColor(illuminant: Illuminant, observer: Observer, options: { batch?: string | null }): Lab;
}

/** A difference that grows by more than this under another illuminant is worth a warning. */
const noticeableGrowth = 1;

const differenceUnder = (
  illuminant: Illuminant,
  formula: string,
  sample: ColorSource,
  standard: ColorSource,
  observer: Observer,
  batch?: string | null,
): MetamerismDifference => ({
  illuminant,
  difference: ColorDelta.compare(
    formula,
    sample.labColor(illuminant, observer, { batch }),
    standard.labColor(illuminant, observer, { batch }),
  ),
});

/** How far two colours lie apart under each of the metamerism illuminants, whichever illuminant is in use. */
export const metamerism = (
  formula: string,
  sample: ColorSource,
  standard: ColorSource,
  _illuminant: Illuminant,
  observer: Observer,
  batch?: string | null,
): MetamerismDifference[] =>
  metamerismIlluminants.map((illuminant) =>
    differenceUnder(illuminant, formula, sample, standard, observer, batch),
  );

/** The illuminants that give a match away which looks good under the given one. */
export function metamerismWarnings(
  ...[formula, sample, standard, illuminant, observer, batch]: Parameters<typeof metamerism>
): MetamerismDifference[] {
  const { difference } = differenceUnder(illuminant, formula, sample, standard, observer, batch);
  return metamerism(formula, sample, standard, illuminant, observer, batch).filter(
    (other) => other.illuminant !== illuminant && other.difference > difference + noticeableGrowth,
  );
}
