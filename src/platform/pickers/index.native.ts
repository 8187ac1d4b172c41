import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { dialogs } from '../dialogs';
import { platformEnvironment } from '../environment';
import { files } from '../files';
import { fileUri } from '../storage/fileUri';
import { newFileIn } from '../storage/newFileIn';
import { safeFileName } from '../storage/safeFileName';
import { formatToDraw, type PictureFormat, uploadLimits } from './formatToDraw';
import type { PickedImage, Pickers, PictureLimits } from './types';

type Source = 'camera' | 'library';

const askSource = (title: string) =>
  new Promise<Source | undefined>((resolve) => {
    const { buttons, palettes } = platformEnvironment().strings;
    dialogs.alert(
      title,
      undefined,
      [
        { text: palettes.camera, onPress: () => resolve('camera') },
        { text: palettes.photos, onPress: () => resolve('library') },
        { text: buttons.cancel, style: 'cancel', onPress: () => resolve(undefined) },
      ],
      { onDismiss: () => resolve(undefined) },
    );
  });

async function pick(title: string): Promise<ImagePickerResult | undefined> {
  const source = await askSource(title);
  if (source === 'camera') {
    return (await requestCameraPermissionsAsync()).granted ? launchCameraAsync() : undefined;
  }
  return source && launchImageLibraryAsync();
}

const saveFormats = { jpeg: SaveFormat.JPEG, png: SaveFormat.PNG, webp: SaveFormat.WEBP };

/** Upright and never larger than it was. Of a large picture only the smaller one takes memory. */
async function draw(
  uri: string,
  format: PictureFormat,
  { maxWidth, maxHeight, quality }: PictureLimits,
): Promise<string> {
  const manipulation = ImageManipulator.manipulate(uri, { maxWidth, maxHeight });
  const drawn = await manipulation.renderAsync();
  const saved = await drawn.saveAsync({ compress: quality, format: saveFormats[format] });
  // Else both keep their memory for a while.
  manipulation.release();
  drawn.release();
  return saved.uri;
}

/** Keeps what `prepare` makes of the picked photo, of which the picker has put a copy into the caches. */
async function pickAndKeep(
  title: string,
  folder: string,
  prepare: (photo: ImagePickerAsset) => Promise<string>,
): Promise<PickedImage> {
  const photo = (await pick(title))?.assets?.[0];
  if (!photo) return { didCancel: true };
  try {
    const uri = await prepare(photo);
    const path = newFileIn(`${files.documents}/${folder}`, uri.split('.').pop() ?? 'jpg');
    await files.move(uri, path);
    return { uri: fileUri(path) };
  } finally {
    await files.remove(photo.uri).catch(() => {});
  }
}

export const pickers: Pickers = {
  pickImage: ({ title, folder }) =>
    pickAndKeep(title, folder, async (photo) => {
      const format = formatToDraw(await new File(photo.uri).bytes(), photo);
      return format ? draw(photo.uri, format, uploadLimits) : photo.uri;
    }),
  pickPhoto: ({ title, ...limits }) => pickAndKeep(title, 'images', ({ uri }) => draw(uri, 'jpeg', limits)),
  async pickDocuments({ multiple }) {
    const { assets } = await getDocumentAsync({ multiple });
    return assets?.map(({ uri, mimeType, name }) => ({ uri, type: mimeType, name: safeFileName(name) }));
  },
};
