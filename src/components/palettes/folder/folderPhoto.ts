import { CurrentUser } from '@/account/CurrentUser';
import { currentSession } from '@/account/currentSession';
import { Alerts } from '@/app/alerts/Alerts';
import { DataStore } from '@/datastore/DataStore';
import { accountKey } from '@/datastore/file/accountKey';
import { toNumber, toRecord, toText } from '@/lib/json';
import { showImagePicker } from '@/navigation/actions/showImagePicker';
import { host } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { pickers } from '@/platform/pickers';
import { addImage, type NewPlace } from './addToPalette';

const noteKey = 'folder_photo';

/**
 * Shows the image picker. While the camera is in front, Android may end the app: a note tells the next start whose folder
 * the picture is for.
 */
export async function pickFolderPhoto(
  place: NewPlace,
  onImage: (picked: { uri: string }) => void,
): Promise<void> {
  if (host.os !== 'android') return showImagePicker(onImage);
  const note = JSON.stringify({ ...place, account: accountKey(CurrentUser.email ?? ''), since: Date.now() });
  const noted = keyValue.set(noteKey, note).catch(() => {});
  await showImagePicker(onImage);
  await noted;
  // A double tap opens a second one, which closes the first.
  if ((await keyValue.get(noteKey).catch(() => null)) === note)
    await keyValue.remove(noteKey).catch(() => {});
}

/** Saves the picture that was taken for a folder when the app was ended. Its account's database must be open. */
export async function saveLostPhoto(): Promise<void> {
  const session = currentSession();
  const text = await keyValue.get(noteKey);
  if (!text) return;
  // Neither a later start nor another account has anything to do with it.
  await keyValue.remove(noteKey);
  const note = toRecord(JSON.parse(text));
  const [paletteID, since] = [toText(note.paletteID), toNumber(note.since)];
  if (!paletteID || !since || note.account !== accountKey(CurrentUser.email ?? '')) return;
  const folder = await DataStore.paletteStore.getByID(paletteID);
  if (!folder || folder.isDeleted) return;
  const picked = await pickers.findLostImage({ since, folder: 'images' }).catch(Alerts.PictureUnusable.show);
  if (!picked || !('uri' in picked) || !session.isCurrent()) return;
  await addImage(picked, { paletteID, displayOrder: toNumber(note.displayOrder) ?? 0 });
}
