import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { onSubscriptionChange } from '@/search/subscriptionId';

/** What pages already hold, so that the next one can draw at once. It then reads the database itself. */
const jobs = new Map<string, QCJob>();
const runs = new Map<string, QCJobRun>();

// Signing out ends the subscription, too.
onSubscriptionChange(() => {
  jobs.clear();
  runs.clear();
});

export const setQCJob = (job: QCJob): void => void jobs.set(job.uuid, job);
export const setQCJobs = (newJobs: readonly QCJob[]): void => newJobs.forEach(setQCJob);
export const getQCJob = (jobUUID: string): QCJob | undefined => jobs.get(jobUUID);

export const setQCJobRun = (run: QCJobRun): void => void runs.set(run.uuid, run);
export const getQCJobRun = (jobRunUUID: string): QCJobRun | undefined => runs.get(jobRunUUID);
