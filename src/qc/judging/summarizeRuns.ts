/*
 * Condenses the results of run steps into one result for each finished run, with counts and
 * percentages. `summaryJobStats` picks the runs, gathers the results of their complete steps and
 * takes the worst of them. Runs that come out as "Incomplete" appear neither in the list nor in
 * the count on which the percentages rest.
 */
import type { RunStepOutline } from '../records/outlines';
import type { QCJobRun } from '../records/QCJobRun';
import { QCResultType } from '../records/QCResultType';
import { worstResult } from './classify';
import type { RunStepStats } from './RunStepStats';

export const stepResultFromStats = (stats?: RunStepStats | null): QCResultType =>
  stats?.toleranceResultType ?? QCResultType.Incomplete;

/** Which runs a page looks at. */
export interface RunFilter {
  filter(runs: readonly QCJobRun[]): readonly QCJobRun[];
}

interface JudgedJob {
  jobRuns: readonly QCJobRun[];
  jobRunSteps: readonly RunStepOutline[];
  selectedRange?: RunFilter;
}

/** The worst result of each finished run, and how many came out how. Nothing without a finished run. */
export function summaryJobStats({ jobRuns, jobRunSteps, selectedRange }: JudgedJob) {
  const complete = jobRuns.filter(({ isFinished }) => isFinished);
  const runs = selectedRange?.filter(complete) ?? complete;
  if (runs.length === 0) return undefined;

  // Seeded with the chosen runs, so steps of other runs find no list below and are skipped.
  const resultsOf = new Map<string, QCResultType[]>(runs.map(({ uuid }) => [uuid, []]));
  for (const { jobRunUUID, hasAllScans, stats } of jobRunSteps) {
    // A step that has its scans but no results yet enters as "Incomplete".
    if (hasAllScans) resultsOf.get(jobRunUUID)?.push(stepResultFromStats(stats));
  }
  const runResults = runs.flatMap((run) => {
    const resultType = worstResult(resultsOf.get(run.uuid) ?? []);
    return resultType === QCResultType.Incomplete ? [] : { run, resultType };
  });

  const count = runResults.length;
  const numberOf = (wanted: QCResultType) =>
    runResults.filter(({ resultType }) => resultType === wanted).length;
  // Shares are rounded one by one and needn't add up to 100: one run of each result gives 33%
  // three times. A count of 0 would otherwise divide to NaN.
  const share = (number: number) => `${count > 0 ? Math.round((100 * number) / count) : 0}%`;
  const [numPasses, numWarns, numFails] = [QCResultType.Pass, QCResultType.Warn, QCResultType.Fail].map(
    numberOf,
  );
  return {
    runResults,
    runStats: {
      count,
      numPasses,
      numWarns,
      numFails,
      passPct: share(numPasses),
      warnPct: share(numWarns),
      failPct: share(numFails),
    },
  };
}
