/*
 * Lets the user pick pictures and documents on a phone. Both picture calls go through `pick`,
 * which asks for camera or library first, and end in `keep`, which copies the result into a folder
 * under the app's documents. A cancelled step comes up as undefined and turns into `didCancel`.
 * Documents stay where the picker put them.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { dialogs } from './dialogs';
import { files } from './files';
import type { PickedImage, Pickers } from './pickers.types';
import { fileUri } from './storage/fileUri';
import { newFileIn } from './storage/newFileIn';
import { safeFileName } from './storage/safeFileName';

type Source = 'camera' | 'library';

/**
 * Each way out of the dialog must resolve, its dismissal too, or `pick` would wait forever.
 */
const askSource = (title: string) =>
  new Promise<Source | undefined>((resolve) => {
    dialogs.alert(
      title,
      undefined,
      [
        { text: 'Camera', onPress: () => resolve('camera') },
        { text: 'Photo Library', onPress: () => resolve('library') },
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
      ],
      { onDismiss: () => resolve(undefined) },
    );
  });

async function pick(title: string): Promise<ImagePickerResult | undefined> {
  const source = await askSource(title);
  if (source === 'camera') {
    // A refused camera ends like a cancelled pick, not as a failure.
    return (await requestCameraPermissionsAsync()).granted ? launchCameraAsync() : undefined;
  }
  // Other phones and browsers don't show the format in which iPhones keep their photos.
  return source && launchImageLibraryAsync({ preferredAssetRepresentationMode: Representation.Compatible });
}

async function keep(uri: string, folder: string): Promise<PickedImage> {
  // The text after the last dot serves as extension: 'a/b.png' gives 'png'.
  const path = newFileIn(`${files.documents}/${folder}`, uri.split('.').pop() ?? 'jpg');
  await files.copy(uri, path);
  return { uri: fileUri(path) };
}

export const pickers: Pickers = {
  async pickImage({ title, folder }) {
    const uri = (await pick(title))?.assets?.[0].uri;
    return uri ? keep(uri, folder) : { didCancel: true };
  },
  async pickPhoto({ title, maxWidth, maxHeight, quality }) {
    const photo = (await pick(title))?.assets?.[0];
    if (!photo) return { didCancel: true };
    // The 1 keeps small photos from being enlarged. A photo of 4000 by 3000 with limits of 1000 by
    // 1000 gives min(1, 0.25, 0.33) = 0.25, so its width becomes 1000; the height, left out below,
    // follows in proportion.
    const factor = Math.min(1, maxWidth / photo.width, maxHeight / photo.height);
    const smaller = await ImageManipulator.manipulate(photo.uri)
      .resize({ width: Math.round(photo.width * factor) })
      .renderAsync();
    const saved = await smaller.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    return keep(saved.uri, 'images');
  },
  async pickDocuments({ multiple }) {
    const { assets } = await getDocumentAsync({ multiple });
    // After a cancel `assets` is null, so the answer is undefined rather than an empty list.
    return assets?.map(({ uri, mimeType, name }) => ({ uri, type: mimeType, name: safeFileName(name) }));
  },
};
