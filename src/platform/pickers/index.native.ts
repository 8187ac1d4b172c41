/*
 * Gets pictures and documents through the phone's own pickers. A picture is first found, by asking
 * the user or by searching for one left behind; `keep` then has it prepared, moves the result into
 * a folder of the documents and removes the picker's copy. Uploads are drawn anew only when
 * `formatToDraw` names a format, while `pickPhoto` draws a JPEG in any case. Documents stay where
 * the picker put them.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  type ImagePickerAsset,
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

/**
 * Closing the dialog without a button has to resolve too, or the caller would wait forever.
 */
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

type Photo = Pick<ImagePickerAsset, 'uri' | 'width' | 'height'>;

/**
 * Only the camera needs a permission first. A refusal gives undefined, which `keep` answers like a
 * cancelled choice.
 */
async function launch(source: Source) {
  if (source === 'library') return launchImageLibraryAsync();
  return (await requestCameraPermissionsAsync()).granted ? launchCameraAsync() : undefined;
}

async function pick(title: string): Promise<Photo | undefined> {
  const source = await askSource(title);
  return source && (await launch(source))?.assets?.[0];
}

const pickerCaches = `${files.caches}/ImagePicker`;

/**
 * Together with the app Android mostly forgets that a picture was asked for. But the camera has left its file, which is
 * empty when none was taken. What was made of it is newer, and maybe unfinished.
 */
async function findLost(since: number): Promise<Photo | undefined> {
  // A failure counts as nothing pending, so that the search among the camera's files still takes
  // place.
  const pending = await getPendingResultAsync().catch(() => null);
  if (pending && 'assets' in pending && pending.assets) return pending.assets[0];
  const names = await files.list(pickerCaches).catch(() => []);
  // The oldest file after `since` wins, as the camera's own file comes before those made of it.
  // With `since` at 1000, files of 900, 1500 and 1800 give the one of 1500.
  const [found] = names
    .map((name) => new File(fileUri(`${pickerCaches}/${name}`)))
    .map(({ uri, size, lastModified }) => ({ uri, size, time: lastModified ?? 0 }))
    .filter(({ size, time }) => size > 0 && time > since)
    .sort((a, b) => a.time - b.time);
  // The size is unknown here. A width of 0 makes `formatToDraw` name a format, so even a small
  // picture is drawn anew.
  return found && { uri: found.uri, width: 0, height: 0 };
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

/** Keeps what `prepare` makes of the photo, of which the picker has put a copy into the caches. */
async function keep(
  photo: Photo | undefined,
  folder: string,
  prepare: (photo: Photo) => Promise<string>,
): Promise<PickedImage> {
  if (!photo) return { didCancel: true };
  try {
    const uri = await prepare(photo);
    // The prepared file decides the extension: one that ends in `.png` is kept as `png`.
    const path = newFileIn(`${files.documents}/${folder}`, uri.split('.').pop() ?? 'jpg');
    await files.move(uri, path);
    return { uri: fileUri(path) };
  } finally {
    // Runs after a failure as well, so no copy stays in the caches. When nothing was drawn, the
    // photo itself has just been moved away, and a failed removal must not spoil the result.
    await files.remove(photo.uri).catch(() => {});
  }
}

async function prepareUpload(photo: Photo): Promise<string> {
  // All bytes are needed, not just the first ones that tell the format, because a position can
  // stand anywhere in the file.
  const format = formatToDraw(await new File(photo.uri).bytes(), photo);
  return format ? draw(photo.uri, format, uploadLimits) : photo.uri;
}

export const pickers: Pickers = {
  pickImage: async ({ title, folder }) => keep(await pick(title), folder, prepareUpload),
  findLostImage: async ({ since, folder }) => keep(await findLost(since), folder, prepareUpload),
  pickPhoto: async ({ title, ...limits }) =>
    keep(await pick(title), 'images', ({ uri }) => draw(uri, 'jpeg', limits)),
  async pickDocuments({ multiple }) {
    const { assets } = await getDocumentAsync({ multiple });
    return assets?.map(({ uri, mimeType, name }) => ({ uri, type: mimeType, name: safeFileName(name) }));
  },
};
