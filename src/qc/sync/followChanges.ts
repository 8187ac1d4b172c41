import { dataStoreEventEmitter } from '@/datastore/events';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { awaitShares } from '../sharing/shareQueue';
import { qcSyncEnabled } from './qcSyncEnabled';

/** From now on whatever the user changes in quality control goes up soon, and reaches the members of the job. */
export const followChanges = () =>
  dataStoreEventEmitter.on('qc_changed', (jobUUIDs) => {
    if (!qcSyncEnabled()) return;
    void Promise.all(jobUUIDs.map(awaitShares)).then(() => SyncManager.Instance.scheduleSync());
  });
