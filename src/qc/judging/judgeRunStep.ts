import { jsonMemo } from '../records/jsonMemo';
import { parseStored } from '../records/parseStored';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { QCDelta } from './deltaSummary';
import { toleranceResults } from './evaluateTolerances';
import { meanGlossGU } from './gloss';
import {
  type RunStepStats,
  readStats,
  sampleScansFingerprint,
  statsSettingsFingerprint,
  storedStats,
} from './RunStepStats';
import { buildToleranceEvalContext } from './toleranceContexts';

export interface StatsStore {
  /** Only while the row still holds the scans of the record. */
  updateJobRunStepStats(runStep: QCJobRunStep): Promise<unknown>;
}

const storedOf = jsonMemo(
  ({ _statsJSON }: QCJobRunStep) => _statsJSON,
  ({ _statsJSON }) => parseStored(_statsJSON),
);

function calculate(runStep: QCJobRunStep, job: QCJob): RunStepStats {
  const { entries, resultType } = toleranceResults(
    runStep.settings.tolerances,
    buildToleranceEvalContext(runStep, job),
  );
  return { ...QCDelta(runStep, job), entries, toleranceResultType: resultType };
}

/** The stored results while they hold, else new ones. Only those of all scans are stored. */
export function retrieveOrCalcAndStoreStats(
  store: StatsStore,
  runStep: QCJobRunStep,
  job: QCJob,
): RunStepStats {
  const { settings, colorStandardScans } = runStep;
  const settingsFingerprint = statsSettingsFingerprint(settings, meanGlossGU(colorStandardScans ?? []));
  const scansFingerprint = sampleScansFingerprint(runStep);
  const known = readStats(storedOf(runStep), settings);
  if (known?.settingsFingerprint === settingsFingerprint && known.scansFingerprint === scansFingerprint)
    return known;

  const stats = calculate(runStep, job);
  if (runStep.hasAllScans) {
    // No more than a memory: nothing that is drawn of the record changes with it.
    runStep._statsJSON = storedStats(stats, { settingsFingerprint, scansFingerprint });
    store.updateJobRunStepStats(runStep).catch(() => {}); // They can be worked out again.
  }
  return stats;
}
