import { defaultModeForFamily, familyRequiresModeChoice } from '../instruments/InstrumentFamily';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';

/** How the job is measured: as it says, as its instruments can only do, else as in its newest run that knows. */
export function measuredMode(
  { measurementMode, instrumentFamily }: QCJob,
  runs: readonly QCJobRun[],
): string | undefined {
  if (measurementMode) return measurementMode;
  if (instrumentFamily && !familyRequiresModeChoice(instrumentFamily))
    return defaultModeForFamily(instrumentFamily);
  return runs
    .filter((run) => run.measurementModeAtRun)
    .reduce<QCJobRun | undefined>(
      (newest, run) => (newest && newest.runNumber > run.runNumber ? newest : run),
      undefined,
    )?.measurementModeAtRun;
}
