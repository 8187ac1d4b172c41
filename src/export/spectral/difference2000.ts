import type { ComparedColor } from '@/color/commonBatches';
import { extractMatchingLabs } from '@/color/delta/extractMatchingLabs';
import { ColorDelta } from '@/color-science/ColorDelta';

/** ΔE 2000 under D65 and 2°, as files say it of each sample. */
export function difference2000(
  sample: ComparedColor | undefined,
  standard: ComparedColor | undefined,
  batch: string,
): number {
  const [sampleLab, standardLab] = extractMatchingLabs(sample, standard, 'D65', 'TWO_DEGREE', batch);
  return sampleLab && standardLab ? ColorDelta.compare('de_2000', sampleLab, standardLab) : 0;
}
