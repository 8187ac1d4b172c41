import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import type { SyncPass } from '../SyncPass';
import { uploadRows } from './uploadRows';

/**
 * A deleted folder waits until the cloud knows that its colors went with it: other phones would take them for newly
 * saved ones, and bring the folder back.
 */
export async function upsyncPalettes(pass: SyncPass): Promise<void> {
  const { paletteStore, paletteItemStore } = pass.stores;
  const palettes = await pass.wait(paletteStore.getAllUnsynced());
  const hasDeleted = palettes.some(({ isDeleted }) => isDeleted);
  const waitingItems = hasDeleted ? await pass.wait(paletteItemStore.getAllUnsynced()) : [];
  const occupied = new Set(waitingItems.map(({ paletteID }) => paletteID));
  const ready = palettes.filter(({ isDeleted, uuid }) => !(isDeleted && occupied.has(uuid)));
  await uploadRows(pass, paletteStore, ready, {
    search: searchCopies.palettes,
    send: appData.uploadPalettes,
  });
}
