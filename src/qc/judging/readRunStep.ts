/*
 * Collects the colours that judging a run step compares and has them read as one batch, under the
 * same conditions and with the measurement batch that the job wants.
 */
import { type SharedBatch, sharedBatch } from '@/color/delta/sharedBatch';
import type { Conditions } from '@/color-science/conditions';
import { wantedBatchForStep } from '../instruments/jobInstrument';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { resolveEntryConditions } from '../settings/conditions';

/** How the standard, the average and the samples of a part are read to judge them. */
export function readRunStep(
  runStep: QCJobRunStep,
  job: Pick<QCJob, 'measurementMode'>,
  conditions: Conditions = resolveEntryConditions({}, runStep.settings),
): SharedBatch {
  const { standard, sampleWrapper, colorSampleScans } = runStep;
  // Drops an absent standard or average as well as scans still to be made, which are null.
  const colors = [standard, sampleWrapper?.selectedColor(), ...colorSampleScans].filter((color) => !!color);
  return sharedBatch(colors, { ...conditions, batch: wantedBatchForStep(job, runStep) });
}
