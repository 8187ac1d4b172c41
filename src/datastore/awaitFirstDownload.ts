import { CurrentUser } from '@/account/CurrentUser';
import { dataStoreEventEmitter } from './events';
import type { SyncKey } from './sync/SyncKey';
import { SyncManager } from './sync/SyncManager';

/**
 * On a new phone what the account holds may still be on its way. Settles when a download has brought the records of the
 * cursor, however many passes that takes, or with `onePass` when the first has ended without them. Answers whether there
 * was anything to wait for.
 */
export async function awaitFirstDownload(cursor: SyncKey, { onePass = false } = {}): Promise<boolean> {
  // A guest has nothing elsewhere.
  if (CurrentUser.isAnonymous || (await cursor.hasSyncedBefore())) return false;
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
    const passEnd = SyncManager.Instance.finishPass();
    if (onePass) void passEnd.then(end);
  });
  return true;
}
