import type { ComparedColor } from '@/color/commonBatches';
import { readPair } from '@/color/delta/readPair';
import { ColorDelta } from '@/color-science/ColorDelta';

/** A comparison as files hold it: under D65 and 2°, and in the wanted batch if both colours know it. */
export function readExportedPair(
  sample: ComparedColor | null | undefined,
  standard: ComparedColor | null | undefined,
  wantedBatch: string,
) {
  const wanted = { illuminant: 'D65', observer: 'TWO_DEGREE', batch: wantedBatch } as const;
  const pair = readPair(sample, standard, wanted);
  const [sampleLab, standardLab] = pair.labs();
  return {
    batch: pair.batch ?? wantedBatch,
    hasCurves: pair.curves().every((curve) => curve?.curve.length),
    dE2000: sampleLab && standardLab ? ColorDelta.compare('de_2000', sampleLab, standardLab) : 0,
  };
}
