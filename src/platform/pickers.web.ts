import { files } from './files';
import { chooseFiles } from './pickers/chooseFiles';
import { scaleDown } from './pickers/scaleDown';
import type { PickedImage, Pickers } from './pickers.types';
import { bytesToBase64 } from './storage/base64';
import { fileName } from './storage/fileName';
import { newFileIn } from './storage/newFileIn';

async function keep(content: Blob, path: string): Promise<string> {
  await files.writeBase64(path, bytesToBase64(new Uint8Array(await content.arrayBuffer())));
  return `file://${path}`;
}

const extensionOf = (file: File) => file.name.split('.').pop() ?? 'jpg';
const failed = (error: unknown): PickedImage => ({
  error: error instanceof Error ? error.message : String(error),
});

/** A file input stands for camera, photo library and document picker. */
export const pickers: Pickers = {
  async pickImage({ folder }) {
    const [file] = await chooseFiles({ accept: 'image/*' });
    if (!file) return { didCancel: true };
    try {
      return { uri: await keep(file, newFileIn(`${files.documents}/${folder}`, extensionOf(file))) };
    } catch (error) {
      return failed(error);
    }
  },
  async pickPhoto({ maxWidth, maxHeight, quality }) {
    const [file] = await chooseFiles({ accept: 'image/*' });
    if (!file) return { didCancel: true };
    try {
      const photo = await scaleDown(file, { maxWidth, maxHeight, quality });
      return { uri: await keep(photo, newFileIn(`${files.documents}/images`, 'jpg')) };
    } catch (error) {
      return failed(error);
    }
  },
  async pickDocuments({ multiple }) {
    const chosen = await chooseFiles({ multiple });
    if (chosen.length === 0) return undefined;
    return Promise.all(
      chosen.map(async (file) => {
        const name = fileName(file.name);
        return {
          uri: await keep(file, `${newFileIn(files.caches, 'picked')}/${name}`),
          type: file.type || undefined,
          name,
        };
      }),
    );
  },
};
