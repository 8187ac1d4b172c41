import type { QCJobRun } from '../records/QCJobRun';

/** Newest first, whatever the order of the list. */
export const completedRuns = (runs: readonly QCJobRun[]): QCJobRun[] =>
  runs.filter(({ isFinished }) => isFinished).sort((a, b) => (b.runNumber ?? 0) - (a.runNumber ?? 0));
