import { currentSession, type Session } from '@/account/currentSession';
import { SessionWork } from '@/account/SessionWork';
import { DataStore } from '../../DataStore';
import { findLocalImage } from '../../records/findLocalImage';
import type { PaletteItem } from '../../records/PaletteItem';
import { appData } from '../appData/appData';

/** By item and file. With the next session all of them have to begin anew. */
const underWay = new WeakMap<Session, Map<string, Promise<string>>>();

/** Addresses that a full phone could not store, by item and file. */
const unstored = new Map<string, string>();

/** `stored`: of whose item, if it is in a folder of the user. */
async function upload(key: string, path: string, stored: PaletteItem | null): Promise<string> {
  const { paletteItemStore } = DataStore;
  const url = unstored.get(key) ?? (await new SessionWork().step(() => appData.uploadImage(path)));
  if (!stored) return url;
  const keepUrl = (item: PaletteItem) => {
    // The user may have chosen another meanwhile.
    if (item.localImagePath() === path) item.replaceLocalImageWithUrl(url);
  };
  // A full phone can share it all the same. The sync tries again to store it.
  await paletteItemStore.change(stored.uuid, keepUrl).then(
    () => unstored.delete(key),
    () => unstored.set(key, url),
  );
  return url;
}

/**
 * Gives the address under which others find the picture of an item, and uploads it where it has none. Nothing if another
 * phone has yet to do that. Whoever asks while a picture is on its way gets the same answer.
 */
export async function uploadPicture(item: PaletteItem): Promise<string | undefined> {
  const stored = await DataStore.paletteItemStore.getByID(item.uuid);
  if (stored?.image?.url) return stored.image.url;
  const path = await findLocalImage(stored ?? item);
  if (!path) return undefined;
  const session = currentSession();
  const uploads = underWay.get(session) ?? new Map<string, Promise<string>>();
  underWay.set(session, uploads);
  const key = `${item.uuid} ${path}`;
  const begun = uploads.get(key) ?? upload(key, path, stored).finally(() => uploads.delete(key));
  uploads.set(key, begun);
  return begun;
}
