import { files } from '@/platform/files';
import type { PaletteItem } from '../../records/PaletteItem';
import { appData } from '../appData/appData';
import type { SyncPass } from '../SyncPass';

const uploadsAtOnce = 5;

/** Where the picture lies that the cloud lacks. Nothing when there is none, or no longer. */
export async function findUnsentPicture(item: PaletteItem): Promise<string | null> {
  const path = item.image?.url ? null : item.localImagePath();
  return path && (await files.exists(path)) ? path : null;
}

async function uploadPicture(pass: SyncPass, item: PaletteItem): Promise<void> {
  const path = await findUnsentPicture(item);
  if (!path) return;
  const url = await pass.wait(appData.uploadImage(path));
  const { paletteItemStore } = pass.stores;
  // The user may have edited or deleted the item meanwhile.
  const stored = await pass.wait(paletteItemStore.getByID(item.uuid));
  if (stored?.localImagePath() !== path) return;
  stored.replaceLocalImageWithUrl(url);
  await paletteItemStore.insertOrReplace(stored);
}

/** Puts addresses in the place of the pictures that are still files of this phone. */
export async function uploadImgs(pass: SyncPass): Promise<void> {
  const items = await pass.stores.paletteItemStore.getAllWithUnsyncedImages();
  const waiting = items.filter(({ isDeleted }) => !isDeleted);
  const failures: unknown[] = [];
  while (waiting.length > 0 && pass.isCurrent()) {
    const group = waiting.splice(0, uploadsAtOnce);
    const note = (error: unknown) => void failures.push(error);
    await Promise.all(group.map((item) => uploadPicture(pass, item).catch(note)));
  }
  if (failures.length > 0) throw failures[0];
}
