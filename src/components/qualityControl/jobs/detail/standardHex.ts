import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { resolveEntryConditions } from '@/qc/settings/conditions';

/** The colour of a part's standard on the screen. */
export function standardHex(part: QCJobStep, job: QCJob): string | undefined {
  const { illuminant, observer } = resolveEntryConditions({}, part.settings);
  return part.colorStandardHex(illuminant, observer, standardBatchForStep(part, job));
}
