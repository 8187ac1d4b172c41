import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { uploadPicture } from '@/datastore/sync/upload/uploadPicture';

/**
 * Gives the pictures that only this phone has an address that others can open, one after the other, as a weak network is
 * too slow for several. Fails with the first that can't be sent. Leaves out those that another phone has yet to upload,
 * unless nothing else is there.
 */
export async function uploadUnsyncedImages(items: readonly PaletteItem[]): Promise<PaletteItem[]> {
  for (const item of items) {
    const url = item.image && !item.image.url && (await uploadPicture(item));
    if (url) item.replaceLocalImageWithUrl(url);
  }
  const visible = items.filter(({ image }) => !image || image.url);
  if (items.length > 0 && visible.length === 0) throw new Error('Another phone has yet to upload them.');
  return visible;
}
