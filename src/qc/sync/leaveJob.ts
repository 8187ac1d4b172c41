import { appData } from '@/datastore/sync/appData/appData';
import { waitAtMost } from '@/lib/waitAtMost';
import { requestFailed } from '@/platform/fetch/requestError';
import { AccountWork, normalEmail } from '../AccountWork';
import { revokeJobAccess } from '../sharing/revokeJobAccess';
import { drainShareReconcileQueue } from '../sharing/shareQueue';
import { sendWaitingRuns } from './followRun';

const longestWaitMs = 10_000;

/** Takes a job of somebody else off the phone, once what was measured here has gone up. Else it stays, and this fails. */
export async function leaveJob(jobUUID: string): Promise<void> {
  const work = new AccountWork();
  const { store, email } = work;

  // A small question first: the uploads would wait minutes for a service that is silent.
  const question = appData.sharesForUUID({ collection: 'jobs', uuid: jobUUID });
  const shares = await work.step(() => waitAtMost(longestWaitMs, question));
  if (!shares) throw requestFailed();
  const isMember = shares.some(({ member }) => normalEmail(member.email) === email);
  try {
    await work.step(() => sendWaitingRuns(jobUUID));
  } catch (error) {
    // From whoever was taken off the job the cloud takes nothing.
    if (isMember) throw error;
  }
  // Else other members get the runs only once the owner changes something.
  await work.step(() => waitAtMost(longestWaitMs, drainShareReconcileQueue({ hasUploaded: true })));
  await work.step(() => revokeJobAccess(jobUUID, email));
  await work.step(() => store.deleteJobTreeLocal(jobUUID));
}
