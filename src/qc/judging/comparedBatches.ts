import type { ColorReading } from '@/color/ColorReading';
import { commonBatches } from '@/color/commonBatches';
import { getMeasurementModeForStep, resolveStepBatch } from '../instruments/jobInstrument';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';

type JobMode = Pick<QCJob, 'measurementMode'>;

/** The batch in which the standard and the average of the samples are compared. */
export function averageBatch(runStep: QCJobRunStep, job: JobMode): string | undefined {
  const { standardWrapper, sampleWrapper } = runStep;
  if (!standardWrapper || !sampleWrapper) return undefined;
  const batches = commonBatches({ standardWrapper, sampleWrapper });
  return resolveStepBatch(getMeasurementModeForStep(job, runStep), batches) ?? batches[0];
}

/** The batch in which a single scan is held against the standard. */
export function sampleBatch(scan: ColorReading, runStep: QCJobRunStep, job: JobMode): string | undefined {
  const wanted = resolveStepBatch(getMeasurementModeForStep(job, runStep), scan.supported_batches);
  return wanted ?? (runStep.standardBatches.includes(scan.batch) ? scan.batch : undefined);
}
