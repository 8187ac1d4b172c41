import { CurrentUser } from '@/account/CurrentUser';
import type { PaletteItem } from '@/datastore/records/PaletteItem';

/** Gives the pictures that only this phone has an address that others can open. Answers how many have failed. */
export async function uploadUnsyncedImages(items: readonly PaletteItem[]): Promise<number> {
  const uploads = items.map(async (item) => {
    const path = item.hasLocalImage() && item.localImagePath();
    if (path) item.replaceLocalImageWithUrl(await CurrentUser.fetchHelper.imageUpload(path));
  });
  const results = await Promise.allSettled(uploads);
  return results.filter(({ status }) => status === 'rejected').length;
}
