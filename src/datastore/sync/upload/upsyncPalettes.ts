/*
 * Uploads the palettes that wait on the phone through uploadRows, which merges in others' changes,
 * sends them and marks what was taken.
 */
import { appData } from '../appData/appData';
import { searchCopies } from '../appData/searches';
import type { SyncPass } from '../SyncPass';
import { uploadRows } from './uploadRows';

export async function upsyncPalettes(pass: SyncPass): Promise<void> {
  const { paletteStore } = pass.stores;
  await uploadRows(pass, paletteStore, await pass.wait(paletteStore.getUploadable()), {
    search: searchCopies.palettes,
    send: appData.uploadPalettes,
  });
}
