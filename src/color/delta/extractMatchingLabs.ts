import type { Illuminant, Observer } from '@/color-science/conditions';
import type { BatchedLabColor } from '../BatchedLabColor';
import { type ComparedColor, commonBatches } from '../commonBatches';
import { standInConditions } from './standInConditions';

type Labs = [sample: BatchedLabColor | undefined, standard: BatchedLabColor | undefined];

/** The wanted batch, unless the colours have others in common only. */
export function comparedBatch(
  sample: ComparedColor | null | undefined,
  standard: ComparedColor | null | undefined,
  wanted?: string | null,
): string | null | undefined {
  const common = commonBatches({ standardWrapper: standard, sampleWrapper: sample });
  return wanted && !common.includes(wanted) ? common[0] : wanted;
}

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
  const options = { batch: comparedBatch(sample, standard, batch), model };
  const colors = [sampleColor, standardColor].map((color) => ({ color, ...options }));
  const wanted = { illuminant, observer };
  const conditions = standInConditions(colors, wanted) ?? wanted;
  const labOf = (color: typeof sampleColor) =>
    color.labColor(conditions.illuminant, conditions.observer, options);
  return [labOf(sampleColor), labOf(standardColor)];
}
