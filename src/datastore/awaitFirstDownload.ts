import { CurrentUser } from '@/account/CurrentUser';
import { dataStoreEventEmitter } from './events';
import { SyncKey } from './sync/SyncKey';
import { SyncManager } from './sync/SyncManager';

/**
 * On a new phone what the account holds may still be on its way. Settles when downloads have brought the records of all
 * cursors, however many passes that takes, or with `onePass` when the first has ended without them. Answers whether there
 * was anything to wait for.
 */
export async function awaitFirstDownload(
  cursors: readonly SyncKey[],
  { onePass = false } = {},
): Promise<boolean> {
  const isDone = () => SyncKey.haveAllSyncedBefore(cursors);
  // A guest has nothing elsewhere.
  if (CurrentUser.isAnonymous || (await isDone())) return false;
  await new Promise<void>((resolve) => {
    // Jobs come after all else, and can take minutes.
    const stopListening = dataStoreEventEmitter.on(
      'sync_progress',
      () => void isDone().then((have) => have && end(), end),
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
