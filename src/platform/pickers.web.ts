import { files } from './files';
import { chooseFiles } from './pickers/chooseFiles';
import { scaleDown } from './pickers/scaleDown';
import type { Pickers } from './pickers.types';
import { bytesToBase64 } from './storage/base64';
import { newFileIn } from './storage/newFileIn';
import { safeFileName } from './storage/safeFileName';

async function keep(content: Blob, path: string): Promise<string> {
  await files.writeBase64(path, bytesToBase64(new Uint8Array(await content.arrayBuffer())));
  return `file://${path}`;
}

/** The services give out no pictures in other formats. */
const servedTypes = ['image/jpeg', 'image/png', 'image/webp'];

/**
 * Fails for what the browser can't draw, such as photos of iPhones in most. A picture element would let drawings pass
 * that have no size.
 */
async function toServedPicture(file: File): Promise<Blob> {
  if (!servedTypes.includes(file.type)) return scaleDown(file);
  (await createImageBitmap(file)).close();
  return file;
}

/** A file input stands for camera, photo library and document picker. */
export const pickers: Pickers = {
  async pickImage({ folder }) {
    const [file] = await chooseFiles({ accept: 'image/*' });
    if (!file) return { didCancel: true };
    const picture = await toServedPicture(file);
    const extension = picture.type.replace('image/', '');
    return { uri: await keep(picture, newFileIn(`${files.documents}/${folder}`, extension)) };
  },
  async pickPhoto(limits) {
    const [file] = await chooseFiles({ accept: 'image/*' });
    if (!file) return { didCancel: true };
    const photo = await scaleDown(file, limits);
    return { uri: await keep(photo, newFileIn(`${files.documents}/images`, 'jpg')) };
  },
  async pickDocuments({ multiple }) {
    const chosen = await chooseFiles({ multiple });
    if (chosen.length === 0) return undefined;
    return Promise.all(
      chosen.map(async (file) => {
        const name = safeFileName(file.name);
        return {
          uri: await keep(file, `${newFileIn(files.caches, 'picked')}/${name}`),
          type: file.type || undefined,
          name,
        };
      }),
    );
  },
};
