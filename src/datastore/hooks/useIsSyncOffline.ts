import { useSyncExternalStore } from 'react';
import { dataStoreEventEmitter } from '../events';
import { SyncManager } from '../sync/SyncManager';

const subscribe = (onChange: () => void) => dataStoreEventEmitter.on('sync_progress', onChange);

/** Whether the latest sync got no answer, so that a new phone may lack what the account holds. */
export const useIsSyncOffline = (): boolean =>
  useSyncExternalStore(subscribe, () => SyncManager.Instance.isOffline);
