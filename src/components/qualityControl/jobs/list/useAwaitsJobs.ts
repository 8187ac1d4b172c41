/*
 * Starts at false and turns true only if syncing is on and the list of jobs has never been synced;
 * the qc_jobs_listed event ends the wait.
 */
import { useEffect, useState } from 'react';
import { dataStoreEventEmitter } from '@/datastore/events';
import { jobListKey } from '@/qc/store/qcCollections';
import { qcSyncEnabled } from '@/qc/sync/qcSyncEnabled';

/** Whether the phone has yet to learn which jobs the account has. */
export function useAwaitsJobs(): boolean {
  const [isAwaited, setAwaited] = useState(false);
  useEffect(() => {
    // Remembers an event that arrives before hasSyncedBefore answers, as that late answer would
    // otherwise start the wait again.
    let isListed = false;
    const end = dataStoreEventEmitter.on('qc_jobs_listed', () => {
      isListed = true;
      setAwaited(false);
    });
    if (qcSyncEnabled()) {
      jobListKey.hasSyncedBefore().then(
        (wasListed) => setAwaited(!wasListed && !isListed),
        () => {},
      );
    }
    return end;
  }, []);
  return isAwaited;
}
