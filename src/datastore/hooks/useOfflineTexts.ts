import { useSyncExternalStore } from 'react';
import { dataStoreEventEmitter } from '../events';
import { offlineTextsFor } from '../sync/offlineTexts';
import { SyncManager } from '../sync/SyncManager';

const subscribe = (onChange: () => void) => dataStoreEventEmitter.on('sync_progress', onChange);

/** Why the latest sync got no answer, if so: a new phone may lack what the account holds. */
export function useOfflineTexts(): { title: string; text: string } | undefined {
  const isOffline = useSyncExternalStore(subscribe, () => SyncManager.Instance.isOffline);
  const lacksWifi = useSyncExternalStore(subscribe, () => SyncManager.Instance.lacksWifi);
  const [title, text] = offlineTextsFor({ lacksWifi });
  return isOffline ? { title, text } : undefined;
}
