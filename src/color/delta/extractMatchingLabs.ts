import type { Conditions, Illuminant, Observer } from '@/color-science/conditions';
import type { BatchedLabColor } from '../BatchedLabColor';
import type { ColorProvider } from '../ColorProvider';
import { type ComparedColor, commonBatches } from '../commonBatches';

type Labs = [sample: BatchedLabColor | undefined, standard: BatchedLabColor | undefined];

const isSame = (first: Conditions, second: Conditions) =>
  first.illuminant === second.illuminant && first.observer === second.observer;

/**
 * The Labs of two colours to compare. A colour without a curve may know itself under other conditions only; then the
 * other one follows, if it can.
 */
export function extractMatchingLabs(
  sample: ComparedColor | null | undefined,
  standard: ComparedColor | null | undefined,
  illuminant: Illuminant,
  observer: Observer,
  batch?: string | null,
  model?: string | null,
): Labs {
  const sampleColor = sample?.selectedColor();
  const standardColor = standard?.selectedColor();
  const wanted = { illuminant, observer };

  if (sampleColor && standardColor) {
    const common = commonBatches({ standardWrapper: standard, sampleWrapper: sample });
    const options = { batch: batch && !common.includes(batch) ? common[0] : batch, model };
    const labOf = (color: ColorProvider, conditions: Conditions) =>
      color.labColor(conditions.illuminant, conditions.observer, options);

    const sampleLab = labOf(sampleColor, wanted);
    const standardLab = labOf(standardColor, wanted);
    if (isSame(sampleLab, standardLab)) return [sampleLab, standardLab];

    const followingSample = labOf(sampleColor, standardLab);
    if (isSame(followingSample, standardLab)) return [followingSample, standardLab];

    const followingStandard = labOf(standardColor, sampleLab);
    if (isSame(sampleLab, followingStandard)) return [sampleLab, followingStandard];
  }
  return [
    sampleColor?.labColor(illuminant, observer, { batch, model }),
    standardColor?.labColor(illuminant, observer, { batch, model }),
  ];
}
