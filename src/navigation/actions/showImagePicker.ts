import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { nativeModules } from '@/platform/nativeModules';
import { permissions } from '@/platform/permissions';
import { pickers } from '@/platform/pickers';

/** Since this version the system's own chooser needs no access to the storage. */
const androidWithoutStoragePermission = 33;

const mayReadPictures = async () =>
  Number(host.osVersion) >= androidWithoutStoragePermission ||
  (await permissions.request('android.permission.READ_EXTERNAL_STORAGE')) === 'granted';

async function pickOnAndroid(): Promise<string | undefined> {
  if (!(await mayReadPictures())) return undefined;
  return (
    await nativeModules.IntentLauncher?.askUserForPhotoSource({ dialog_title: strings.palettes.add_image })
  )?.uri;
}

async function pickOnIos(): Promise<string | undefined> {
  const picked = await pickers.pickImage({ title: strings.palettes.add_image, folder: 'images' });
  return 'uri' in picked ? picked.uri.replace('file://', '/private') : undefined;
}

/**
 * From the camera or the gallery. Nothing happens when the user declines or picks none; of a picture that can't be used
 * the user is told. Never fails.
 */
export async function showImagePicker(onImage: (image: { uri: string }) => void): Promise<void> {
  const picked = host.os === 'android' ? pickOnAndroid() : pickOnIos();
  const uri = await picked.catch(Alerts.PictureUnusable.show);
  if (uri) onImage({ uri });
}
