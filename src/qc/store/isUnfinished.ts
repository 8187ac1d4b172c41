import { QCJobRunStatus } from '../records/QCJobRun';

/** SQL: whether nobody has finished a run. */
export const isUnfinished = `(coalesce(locallyCompletedAt, 0) = 0 AND status IS NOT ${QCJobRunStatus.Complete})`;
