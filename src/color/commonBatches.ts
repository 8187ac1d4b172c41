import type { ColorWrapper } from './ColorWrapper';

export interface ComparedPair {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

/** The instrument batches in which both colours are known, sorted. */
export function commonBatches({ standardWrapper, sampleWrapper }: ComparedPair): string[] {
  const standard = standardWrapper?.selectedColor()?.supported_batches ?? [];
  const sample = new Set(sampleWrapper?.selectedColor()?.supported_batches);
  return [...new Set(standard)].filter((batch) => sample.has(batch)).sort();
}
