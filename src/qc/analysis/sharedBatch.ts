import type { ColorProvider } from '@/color/ColorProvider';
import { standardBatchForStep } from '../instruments/jobInstrument';
import type { QCJob } from '../records/QCJob';
import type { QCJobStep } from '../records/QCJobStep';

interface ComparedColors {
  scans: readonly Pick<ColorProvider, 'supported_batches'>[];
  standard?: ColorProvider;
  jobStep: QCJobStep;
  job?: QCJob;
}

/** A standard without the mode of the job is read in a batch that the scans have, too, as when they are judged. */
export function sharedBatch({ scans, standard, jobStep, job }: ComparedColors): string | null {
  const wanted = standardBatchForStep(jobStep, job);
  if (wanted || !standard) return wanted;
  const known = new Set(scans[0]?.supported_batches);
  return [...standard.supported_batches].sort().find((batch) => known.has(batch)) ?? null;
}
