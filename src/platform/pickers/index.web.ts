import { bytesToBase64 } from '@/lib/base64';
import { files } from '../files';
import { newFileIn } from '../storage/newFileIn';
import { safeFileName } from '../storage/safeFileName';
import { chooseFiles } from './chooseFiles';
import { drawPicture } from './drawPicture';
import { formatToDraw, uploadLimits } from './formatToDraw';
import type { PickedImage, Pickers } from './types';

async function keep(content: Blob, path: string): Promise<string> {
  await files.writeBase64(path, bytesToBase64(new Uint8Array(await content.arrayBuffer())));
  return `file://${path}`;
}

/**
 * Keeps what `prepare` makes of the chosen picture. Fails for what the browser can't draw, such as photos of iPhones in
 * most. A picture element would let drawings pass that have no size.
 */
async function pickAndKeep(
  folder: string,
  prepare: (drawn: ImageBitmap, file: File) => Promise<Blob>,
): Promise<PickedImage> {
  const [file] = await chooseFiles({ accept: 'image/*' });
  if (!file) return { didCancel: true };
  const drawn = await createImageBitmap(file);
  try {
    const picture = await prepare(drawn, file);
    const extension = picture.type.replace('image/', '');
    return { uri: await keep(picture, newFileIn(`${files.documents}/${folder}`, extension)) };
  } finally {
    drawn.close();
  }
}

/** A file input stands for camera, photo library and document picker. */
export const pickers: Pickers = {
  pickImage: ({ folder }) =>
    pickAndKeep(folder, async (drawn, file) => {
      const format = formatToDraw(new Uint8Array(await file.arrayBuffer()), drawn);
      return format ? drawPicture(drawn, format, uploadLimits) : file;
    }),
  findLostImage: async () => ({ didCancel: true }),
  pickPhoto: (limits) => pickAndKeep('images', (drawn) => drawPicture(drawn, 'jpeg', limits)),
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
