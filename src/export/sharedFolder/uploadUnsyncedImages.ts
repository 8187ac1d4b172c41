import { CurrentUser } from '@/account/CurrentUser';
import { findLocalImage } from '@/datastore/records/findLocalImage';
import type { PaletteItem } from '@/datastore/records/PaletteItem';

/**
 * Gives the pictures that only this phone has an address that others can open, and fails when it can't. Leaves out those
 * that another phone has yet to upload, unless nothing else is there.
 */
export async function uploadUnsyncedImages(items: readonly PaletteItem[]): Promise<PaletteItem[]> {
  const upload = async (item: PaletteItem) => {
    const path = await findLocalImage(item);
    if (path) item.replaceLocalImageWithUrl(await CurrentUser.fetchHelper.imageUpload(path));
  };
  await Promise.all(items.map(upload));
  const visible = items.filter(({ image }) => !image || image.url);
  if (items.length > 0 && visible.length === 0) throw new Error('Another phone has yet to upload them.');
  return visible;
}
