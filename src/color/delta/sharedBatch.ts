import { type Conditions, standardConditions } from '@/color-science/conditions';
import type { OkLab, OkLch } from '@/color-science/oklab';
import { BATCH_ADJUSTED, BatchedLabColor } from '../BatchedLabColor';
import type { BatchedSpectrum } from '../BatchedSpectrum';
import type { ColorProvider } from '../ColorProvider';
import { cachedLabColor, cachedOKLabColor, cachedOKLChColor } from '../cachedColors';
import { ProductColor } from '../ProductColor';
import { substitutes } from '../substitutes';

/** Conditions, and the instrument batch that is wanted under them. */
export interface WantedBatch extends Conditions {
  batch?: string | null;
}

/** How colours are read that stand beside one another, and under which conditions. */
export interface SharedBatch extends WantedBatch {
  /** The same conditions, when one of the colours isn't known under the wanted ones. Whatever shows them names these. */
  standIn?: Conditions;
  labOf(color: ColorProvider): BatchedLabColor;
  /** Under other conditions than those of the difference: inks, for instance, are always worked out for D50. */
  labUnder(conditions: Conditions, color: ColorProvider): BatchedLabColor | undefined;
  curveOf(color: ColorProvider): BatchedSpectrum | null;
  okLabOf(color: ColorProvider): OkLab | null;
  okLchOf(color: ColorProvider): OkLch | null;
}

/** The one that colours are compared in, and the one in which a scan answers that lacks it. */
type Batches = [batch: string, ofScan?: string];

/** A scan answers in every batch. */
const hasBatch = (color: ColorProvider, batch: string) =>
  !(color instanceof ProductColor) || color.supported_batches.includes(batch);

/**
 * Where colours of a library lack the wanted batch, a comparison pairs the same ones as the search that has found them
 * (`matchPriorityMatrix`), so that both show one difference.
 */
function batchesOfSearch(colors: readonly ColorProvider[], wanted: string): Batches | undefined {
  // The app may ask for the SCI of other instruments while the scan is one of a Color Zephor Pro.
  const ofScan = wanted === 'bx1-2' ? 'bx1-3' : wanted;
  const batch = colors.every((color) => hasBatch(color, ofScan)) ? ofScan : substitutes[ofScan];
  return batch ? [batch, ofScan] : undefined;
}

/** A scan answers with its main curve for a batch in which it has none. Without a batch any curve serves. */
function curveIn(color: ColorProvider, batch?: string, ofScan = batch): BatchedSpectrum | null {
  const curve = color.spectrum({ batch });
  // The Labs of a curve whose scan names no batch stand in this one.
  return !batch || [batch, ofScan].includes(curve?.batch || BATCH_ADJUSTED) ? curve : null;
}

/** By a curve or a Lab of its own. Any other Lab would be worked out from one of these, which is no measurement. */
export function measuredLab(
  color: ColorProvider,
  { illuminant, observer }: Conditions,
  batch?: string,
  ofScan?: string,
) {
  if (curveIn(color, batch, ofScan)) return cachedLabColor(color, illuminant, observer, batch);
  // No instrument has measured a bare Lab, which stands under its own conditions.
  const labs = color.toColorSearchTerm().batchedLabs(batch) ?? [color.labColor()];
  return BatchedLabColor.find(labs, illuminant, observer, { batch });
}

/** The wanted batch comes before the others, which come in the order of their names. */
function findBatches(
  colors: readonly ColorProvider[],
  wanted: string | null | undefined,
  isKnownIn: (color: ColorProvider, ...batches: Batches) => unknown,
): Batches | undefined {
  const isShared = (batches: Batches) => colors.every((color) => isKnownIn(color, ...batches));
  // To list the batches of a colour takes long.
  if (wanted && isShared([wanted])) return [wanted];
  const ofSearch = wanted && batchesOfSearch(colors, wanted);
  if (ofSearch && isShared(ofSearch)) return ofSearch;
  const others = [...(colors[0]?.supported_batches ?? [])].sort();
  return others.map((batch): Batches => [batch]).find(isShared);
}

/** Where all have a curve, their difference is known under every light. */
export const batchesOfCurves = (colors: readonly ColorProvider[], wanted?: string | null) =>
  findBatches(colors, wanted, curveIn);

/** A colour that is compared with none answers with the best that it has. */
export function readAlone(
  wanted: WantedBatch,
  batchOf = (_color: ColorProvider) => wanted.batch,
): SharedBatch {
  const labUnder = ({ illuminant, observer }: Conditions, color: ColorProvider) =>
    color.labColor(illuminant, observer, { batch: batchOf(color) });
  return {
    ...wanted,
    labOf: (color) => labUnder(wanted, color),
    labUnder,
    curveOf: (color) => color.spectrum({ batch: batchOf(color) }),
    okLabOf: (color) => cachedOKLabColor(color, 'TEN_DEGREE', batchOf(color)),
    okLchOf: (color) => cachedOKLChColor(color, 'TEN_DEGREE', batchOf(color)),
  };
}

/**
 * Each batch sees a surface in its own way, so colours are compared in a single one: where all have a curve, else where
 * all have been measured under the wanted conditions, else under those of every library.
 */
export function sharedBatch(colors: readonly ColorProvider[], wanted: WantedBatch): SharedBatch {
  const readIn = (batches: Batches, conditions: Conditions): SharedBatch => {
    const alone = readAlone({ ...conditions, batch: batches[0] });
    return {
      ...alone,
      standIn: conditions === wanted ? undefined : conditions,
      labOf: (color) => measuredLab(color, conditions, ...batches) ?? alone.labOf(color),
      labUnder: (others, color) => measuredLab(color, others, ...batches),
      curveOf: (color) => curveIn(color, ...batches),
      okLabOf: (color) => curveIn(color, ...batches) && alone.okLabOf(color),
      okLchOf: (color) => curveIn(color, ...batches) && alone.okLchOf(color),
    };
  };
  const ofCurves = batchesOfCurves(colors, wanted.batch);
  if (ofCurves) return readIn(ofCurves, wanted);
  for (const conditions of [wanted, standardConditions]) {
    const ofLabs = findBatches(colors, wanted.batch, (color, ...batches) =>
      measuredLab(color, conditions, ...batches),
    );
    if (ofLabs) return readIn(ofLabs, conditions);
  }
  // A match can have been measured in no batch of the scan. Each then gives the Lab that it prefers.
  const standIn = colors.every((color) => measuredLab(color, wanted)) ? undefined : standardConditions;
  const { illuminant, observer } = standIn ?? wanted;
  const { batch } = wanted;
  // A substitute would bring a curve that is no pair with that of the scan.
  const batchOf = (color: ColorProvider) => (!batch || hasBatch(color, batch) ? batch : BATCH_ADJUSTED);
  return {
    ...readAlone({ ...wanted, ...standIn }, batchOf),
    standIn,
    labOf: (color) => color.labColor(illuminant, observer),
  };
}
