import { AccountWork } from '../AccountWork';
import type { QCJob } from '../records/QCJob';
import { QCData } from '../store/QCData';
import { revokeJobAccess } from './revokeJobAccess';
import { forgetJobTeamAccess } from './teamAccess';

async function revokeAllAccess({ uuid }: QCJob): Promise<void> {
  try {
    await revokeJobAccess(uuid);
  } catch (error) {
    const stored = await QCData.qcStore.fetchJob(uuid);
    if (stored?.updatedAt) throw error;
    // Of a job that never went up the cloud has nothing to revoke, only invitations may wait.
    await forgetJobTeamAccess(new AccountWork(), uuid);
  }
}

/** Deletes an own job for everybody. When that fails, it stays. */
export async function deleteJob(job: QCJob): Promise<void> {
  await revokeAllAccess(job);
  const isStored = await QCData.qcStore.saveJob(job.with({ isDeleted: 1 }));
  if (!isStored) throw new Error('The phone could not store it.');
}
