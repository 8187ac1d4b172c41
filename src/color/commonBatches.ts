import type { ColorWrapper } from './ColorWrapper';

export interface ComparedPair {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

/** What a comparison asks of a colour's wrapper. */
export type ComparedColor = Pick<ColorWrapper, 'selectedColor'>;

/** The instrument batches in which both colours are known, sorted. */
export function commonBatches({
  standardWrapper,
  sampleWrapper,
}: {
  standardWrapper?: ComparedColor | null;
  sampleWrapper?: ComparedColor | null;
}): string[] {
  const standard = standardWrapper?.selectedColor()?.supported_batches ?? [];
  const sample = new Set(sampleWrapper?.selectedColor()?.supported_batches);
  return [...new Set(standard)].filter((batch) => sample.has(batch)).sort();
}
