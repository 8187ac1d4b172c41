import type { Illuminant, Observer } from '@/color-science/conditions';
import type { BatchedLabColor } from '../BatchedLabColor';
import { type ComparedColor, commonBatches } from '../commonBatches';
import { standInConditions } from './standInConditions';

type Labs = [sample: BatchedLabColor | undefined, standard: BatchedLabColor | undefined];

/** The Labs of two colours to compare, under conditions that both are known under. */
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
  if (!sampleColor || !standardColor) {
    const options = { batch, model };
    return [
      sampleColor?.labColor(illuminant, observer, options),
      standardColor?.labColor(illuminant, observer, options),
    ];
  }
  const common = commonBatches({ standardWrapper: standard, sampleWrapper: sample });
  const options = { batch: batch && !common.includes(batch) ? common[0] : batch, model };
  const colors = [sampleColor, standardColor].map((color) => ({ color, ...options }));
  const wanted = { illuminant, observer };
  const conditions = standInConditions(colors, wanted) ?? wanted;
  const labOf = (color: typeof sampleColor) =>
    color.labColor(conditions.illuminant, conditions.observer, options);
  return [labOf(sampleColor), labOf(standardColor)];
}
