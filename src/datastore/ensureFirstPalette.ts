import { waitAtMost } from '@/platform/waitAtMost';
import { DataStore } from './DataStore';
import { SyncKey } from './sync/SyncKey';
import { SyncManager } from './sync/SyncManager';

/** By then a service that answers at all has brought the folders. */
const longestWaitMs = 20_000;

/**
 * Colours are saved into a folder, so there must be one. On a new phone those of the account may still be on their way,
 * and another one would go to all its phones.
 */
export async function ensureFirstPalette(): Promise<void> {
  const { paletteStore } = DataStore;
  if ((await paletteStore.getCount()) > 0) return;
  if (!(await SyncKey.Palettes.hasSyncedBefore())) {
    await waitAtMost(longestWaitMs, SyncManager.Instance.finishPass());
  }
  await paletteStore.ensureAtLeastOnePalette();
}
