/*
 * Compares a scan with the color that a track asks for and decides whether it passes. The track
 * supplies the reference color, the viewing conditions and the tolerance, which also picks the
 * formula. CompareDeltaHelper computes the difference, and its result is held against the limit.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { GenericLabColorProduct } from '@/color/GenericLabColorProduct';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import { Lab } from '@/color-science/Lab';
import { CompareDeltaHelper } from '@/components/compare/CompareDeltaHelper';
import { toRecord } from '@/lib/json';
import type { ChromaCheckerTrack } from './records';

/** Under the conditions that the track names. */
const referenceLabOf = ({ L_ref, a_ref, b_ref, Illuminant, Observer }: ChromaCheckerTrack): Lab =>
  Lab.fromJSON({ L: L_ref, a: a_ref, b: b_ref, illuminant: Illuminant, observer: Observer });

/** The color that prints of the object should have. */
export function referenceOf(track: ChromaCheckerTrack, title: string): ColorWrapper {
  const product = GenericLabColorProduct.fromLabColor(referenceLabOf(track));
  product.setTitle(title);
  return new ProductWithSelectedColor(product);
}

interface Tolerance {
  formula: DeltaFormula;
  limit: number;
}

function toleranceOf({ Tolerances }: ChromaCheckerTrack): Tolerance {
  // dE2000 wins if both are given, and an empty or missing value is passed over. With neither, the
  // limit is 10 by de_2000. Text that is no number gives NaN.
  const { dE2000, dE76 } = toRecord(Tolerances);
  if (dE2000) return { formula: 'de_2000', limit: Number.parseFloat(String(dE2000)) };
  if (dE76) return { formula: 'de_76', limit: Number.parseFloat(String(dE76)) };
  return { formula: 'de_2000', limit: 10 };
}

export interface Judgement {
  deltaHelper: CompareDeltaHelper;
  limit: number;
  hasPassed: boolean;
}

/** Judges the difference as it is shown, with two digits. */
export function judgePrint(
  track: ChromaCheckerTrack,
  reading: ColorReading,
  targetBatch?: string | null,
): Judgement {
  // The scan is compared under the track's own conditions, as its reference values hold only for
  // those.
  const { illuminant, observer } = referenceLabOf(track);
  const { formula, limit } = toleranceOf(track);
  const deltaHelper = new CompareDeltaHelper({
    standardWrapper: referenceOf(track, track.title),
    sampleWrapper: reading.asWrapper(),
    illuminantMode: illuminant,
    observerMode: observer,
    deltaEType: formula,
    targetBatch,
  });
  const { result } = deltaHelper;
  // The result is already rounded: 1.99 passes a limit of 1.99. A null result fails, and so does a
  // NaN limit, since no comparison with NaN is true.
  return { deltaHelper, limit, hasPassed: result !== null && limit >= Number(result) };
}
