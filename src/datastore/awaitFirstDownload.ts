import { dataStoreEventEmitter } from './events';
import type { SyncKey } from './sync/SyncKey';
import { SyncManager } from './sync/SyncManager';

/**
 * On a new phone what the account holds may still be on its way. Settles when the first download has brought the
 * records of the cursor, or when the sync has ended without them. Answers whether there was anything to wait for.
 */
export async function awaitFirstDownload(cursor: SyncKey): Promise<boolean> {
  if (await cursor.hasSyncedBefore()) return false;
  await new Promise<void>((resolve) => {
    // Jobs come after all else, and can take minutes.
    const stopListening = dataStoreEventEmitter.on(
      'sync_progress',
      () => void cursor.hasSyncedBefore().then((have) => have && end(), end),
    );
    const end = () => {
      stopListening();
      resolve();
    };
    void SyncManager.Instance.finishPass().then(end);
  });
  return true;
}
