/*
 * Matches samples to the given runs by uuid and looks for an unjudged one; without runs, or once
 * judging has ended, the answer is false.
 */
import { isUnjudged } from '../judging/judgeRunSteps';
import type { QCJobRun } from '../records/QCJobRun';
import type { JobAnalysis } from './JobAnalysis';

/** Whether figures over these runs would still change. */
export function awaitsResults(
  runs: readonly QCJobRun[],
  { isJudging, jobRunSteps }: Pick<JobAnalysis, 'isJudging' | 'jobRunSteps'>,
): boolean {
  const uuids = new Set(runs.map(({ uuid }) => uuid));
  return isJudging && jobRunSteps.some((runStep) => uuids.has(runStep.jobRunUUID) && isUnjudged(runStep));
}
