import { DataStore } from './DataStore';
import { dataStoreEventEmitter } from './events';
import { SyncKey } from './sync/SyncKey';
import { SyncManager } from './sync/SyncManager';

/**
 * On a new phone the folders of the account may still be on their way. Settles when they are there, or when the sync has
 * ended without them. Answers whether there was anything to wait for.
 */
export async function awaitFirstPalettes(): Promise<boolean> {
  const haveCome = () => SyncKey.Palettes.hasSyncedBefore();
  if ((await DataStore.paletteStore.getCount()) > 0 || (await haveCome())) return false;
  await new Promise<void>((resolve) => {
    // Jobs come after the folders, and can take minutes.
    const stopListening = dataStoreEventEmitter.on(
      'sync_progress',
      () => void haveCome().then((have) => have && end(), end),
    );
    const end = () => {
      stopListening();
      resolve();
    };
    void SyncManager.Instance.finishPass().then(end);
  });
  return true;
}
