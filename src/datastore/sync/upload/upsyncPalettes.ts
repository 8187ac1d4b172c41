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
  const occupied = hasDeleted ? await pass.wait(paletteItemStore.getPaletteUUIDsOfUnsynced()) : [];
  const ready = palettes.filter(({ isDeleted, uuid }) => !(isDeleted && occupied.includes(uuid)));
  await uploadRows(pass, paletteStore, ready, {
    search: searchCopies.palettes,
    send: appData.uploadPalettes,
  });
}
