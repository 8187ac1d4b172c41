import type { QCJob } from '@/qc/records/QCJob';
import { onSubscriptionChange } from '@/search/packages/subscriptionId';

/** The jobs that pages already hold, so that the next one can draw at once. It then reads the database itself. */
const jobs = new Map<string, QCJob>();

// Signing out ends the subscription, too.
onSubscriptionChange(() => jobs.clear());

export const setQCJob = (job: QCJob): void => void jobs.set(job.uuid, job);
export const setQCJobs = (newJobs: readonly QCJob[]): void => newJobs.forEach(setQCJob);
export const getQCJob = (jobUUID: string): QCJob | undefined => jobs.get(jobUUID);
