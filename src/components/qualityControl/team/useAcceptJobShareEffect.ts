import { useEffect } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { appData } from '@/datastore/sync/appData/appData';
import type { QCJob } from '@/qc/records/QCJob';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';

async function accept(uuid: string, email: string): Promise<void> {
  await appData.updateShareStatus({ uuid, email, status: 'accepted' });
  await enqueueShareReconciliation(uuid);
}

/** Tells the owner of a shared job that the member has opened it. */
export function useAcceptJobShareEffect(job?: QCJob): void {
  const sharedUUID = job && !job.isOwnedByCurrentUser ? job.uuid : undefined;
  useEffect(() => {
    const { email } = CurrentUser;
    if (sharedUUID && email) accept(sharedUUID, email).catch(() => {}); // The next visit tells it.
  }, [sharedUUID]);
}
