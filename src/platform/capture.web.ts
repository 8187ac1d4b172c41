/*
 * Renders the view's element with html-to-image and stores the result as a new file in the caches
 * folder, whose address it returns.
 */
import { toJpeg, toPng } from 'html-to-image';
import type { Capture } from './capture.types';
import { files } from './files';
import { newFileIn } from './storage/newFileIn';

export const capture: Capture = async (view, { format = 'jpg', quality = 0.9 } = {}) => {
  const element = view.current as unknown as HTMLElement | null;
  if (!element) return undefined;
  const draw = format === 'jpg' ? toJpeg : toPng;
  // Views are often drawn far above the screen; the picture shows them in place.
  const picture = await draw(element, {
    quality,
    pixelRatio: 2,
    style: { position: 'static', top: '0', left: '0', transform: 'none' },
  });
  const path = newFileIn(files.caches, format);
  // The picture comes as a data URL such as `data:image/png;base64,iVBO`. What follows the first
  // comma is the file's content.
  await files.writeBase64(path, picture.slice(picture.indexOf(',') + 1));
  return `file://${path}`;
};
