import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { type ToleranceEntryResult, toleranceResults } from './evaluateTolerances';
import { buildToleranceEvalContext } from './toleranceContexts';

/** A limit with the conditions of its results, of which the first decides. Its own needn't have served. */
export function asJudged(entry: ToleranceEntry, results: readonly ToleranceEntryResult[]): ToleranceEntry {
  const result = results.find(({ id }) => id === entry.id);
  return result?.conditions ? { ...entry, ...result.conditions } : entry;
}

/** The limits of a part with the conditions under which its samples are judged, also before there are any. */
export function limitsAsJudged(runStep: QCJobRunStep, job: QCJob): ToleranceEntry[] {
  const { tolerances } = runStep.settings;
  const { entries } = toleranceResults(tolerances, buildToleranceEvalContext(runStep, job));
  return tolerances.map((entry) => asJudged(entry, entries));
}
