import { type Conditions, standardConditions } from '@/color-science/conditions';
import type { OkLab, OkLch } from '@/color-science/oklab';
import { BATCH_ADJUSTED, BatchedLabColor } from '../BatchedLabColor';
import type { BatchedSpectrum } from '../BatchedSpectrum';
import type { ColorProvider } from '../ColorProvider';
import { cachedLabColor, cachedOKLabColor, cachedOKLChColor } from '../cachedColors';

/** Conditions, and the instrument batch that is wanted under them. */
export interface WantedBatch extends Conditions {
  batch?: string | null;
}

/** How colours are read that stand beside one another, and under which conditions. */
export interface SharedBatch extends WantedBatch {
  /** The same conditions, when one of the colours isn't known under the wanted ones. Whatever shows them names these. */
  standIn?: Conditions;
  labOf(color: ColorProvider): BatchedLabColor;
  /** For what has conditions of its own. */
  labUnder(conditions: Conditions, color: ColorProvider): BatchedLabColor | undefined;
  curveOf(color: ColorProvider): BatchedSpectrum | null;
  okLabOf(color: ColorProvider): OkLab | null;
  okLchOf(color: ColorProvider): OkLch | null;
}

/** A scan answers with its main curve for a batch in which it has none. Without a batch any curve serves. */
function curveIn(color: ColorProvider, batch?: string): BatchedSpectrum | null {
  const curve = color.spectrum({ batch });
  // The Labs of a curve whose scan names no batch stand in this one.
  return !batch || (curve?.batch || BATCH_ADJUSTED) === batch ? curve : null;
}

/** By a curve or a Lab of its own. Any other Lab would be worked out from one of these, which is no measurement. */
export function measuredLab(color: ColorProvider, { illuminant, observer }: Conditions, batch?: string) {
  if (curveIn(color, batch)) return cachedLabColor(color, illuminant, observer, batch);
  // No instrument has measured a bare Lab, which stands under its own conditions.
  const labs = color.toColorSearchTerm().batchedLabs(batch) ?? [color.labColor()];
  return BatchedLabColor.find(labs, illuminant, observer, { batch });
}

/** The wanted batch comes before the others, which come in the order of their names. */
function findBatch(
  colors: readonly ColorProvider[],
  wanted: string | null | undefined,
  isKnownIn: (color: ColorProvider, batch: string) => unknown,
): string | undefined {
  const isShared = (batch: string) => colors.every((color) => isKnownIn(color, batch));
  // To list the batches of a colour takes long.
  if (wanted && isShared(wanted)) return wanted;
  return [...(colors[0]?.supported_batches ?? [])].sort().find(isShared);
}

/** Where all have a curve, their difference is known under every light. */
export const batchOfCurves = (colors: readonly ColorProvider[], wanted?: string | null): string | undefined =>
  findBatch(colors, wanted, curveIn);

/** A colour that is compared with none answers with the best that it has. */
export function readAlone(wanted: WantedBatch): SharedBatch {
  const { batch } = wanted;
  const labUnder = ({ illuminant, observer }: Conditions, color: ColorProvider) =>
    color.labColor(illuminant, observer, { batch });
  return {
    ...wanted,
    labOf: (color) => labUnder(wanted, color),
    labUnder,
    curveOf: (color) => color.spectrum({ batch }),
    okLabOf: (color) => cachedOKLabColor(color, 'TEN_DEGREE', batch),
    okLchOf: (color) => cachedOKLChColor(color, 'TEN_DEGREE', batch),
  };
}

/**
 * Each batch sees a surface in its own way, so colours are compared in a single one: where all have a curve, else where
 * all have been measured under the wanted conditions, else under those of every library.
 */
export function sharedBatch(colors: readonly ColorProvider[], wanted: WantedBatch): SharedBatch {
  const readIn = (batch: string, conditions: Conditions): SharedBatch => {
    const alone = readAlone({ ...conditions, batch });
    return {
      ...alone,
      standIn: conditions === wanted ? undefined : conditions,
      labOf: (color) => measuredLab(color, conditions, batch) ?? alone.labOf(color),
      labUnder: (others, color) => measuredLab(color, others, batch),
      curveOf: (color) => curveIn(color, batch),
      okLabOf: (color) => curveIn(color, batch) && alone.okLabOf(color),
      okLchOf: (color) => curveIn(color, batch) && alone.okLchOf(color),
    };
  };
  const ofCurves = batchOfCurves(colors, wanted.batch);
  if (ofCurves) return readIn(ofCurves, wanted);
  for (const conditions of [wanted, standardConditions]) {
    const ofLabs = findBatch(colors, wanted.batch, (color, batch) => measuredLab(color, conditions, batch));
    if (ofLabs) return readIn(ofLabs, conditions);
  }
  // A match can have been measured in no batch of the scan. Each then gives the Lab that it prefers.
  const standIn = colors.every((color) => measuredLab(color, wanted)) ? undefined : standardConditions;
  const { illuminant, observer } = standIn ?? wanted;
  return {
    ...readAlone({ ...wanted, ...standIn }),
    standIn,
    labOf: (color) => color.labColor(illuminant, observer),
  };
}
