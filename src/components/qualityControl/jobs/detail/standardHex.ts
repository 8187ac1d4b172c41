/*
 * Finds the colour to paint for a part's standard: a stored hex wins, and without one it is worked
 * out for the illuminant and observer of the part's settings, which may still give undefined.
 */
import { standardBatchForStep } from '@/qc/instruments/jobInstrument';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { storedStandardHex } from '@/qc/store/storedHex';

/** The colour of a part's standard on the screen. */
export function standardHex(part: QCJobStep, job: QCJob): string | undefined {
  const stored = storedStandardHex(part, job);
  if (stored) return stored;
  const { illuminant, observer } = resolveEntryConditions({}, part.settings);
  return part.colorStandardHex(illuminant, observer, standardBatchForStep(part, job));
}
