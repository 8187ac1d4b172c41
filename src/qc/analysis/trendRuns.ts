import type { QCJobRun } from '../records/QCJobRun';
import { completedRuns } from './completedRuns';
import type { DataRange } from './DataRange';

/** The finished runs of a range, the oldest first: what trends are drawn over. */
export const trendRuns = (jobRuns: readonly QCJobRun[], { filter }: Pick<DataRange, 'filter'>): QCJobRun[] =>
  filter(completedRuns(jobRuns)).toReversed();
