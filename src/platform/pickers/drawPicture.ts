/*
 * Fits a decoded picture into the given limits by drawing it onto an off-screen canvas, which is
 * then encoded as a blob of the wanted format.
 */
import type { PictureFormat } from './formatToDraw';
import type { PictureLimits } from './types';

/** Never larger than it was. A JPEG holds nothing transparent, which becomes white. */
export function drawPicture(
  picture: ImageBitmap,
  format: PictureFormat,
  { maxWidth, maxHeight, quality }: PictureLimits,
): Promise<Blob> {
  // One factor for both sides keeps the proportions: 4000 x 3000 within 2048 x 2048 gives 0.512,
  // so 2048 x 1536.
  const factor = Math.min(1, maxWidth / picture.width, maxHeight / picture.height);
  const canvas = new OffscreenCanvas(Math.round(picture.width * factor), Math.round(picture.height * factor));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser draws no pictures');
  if (format === 'jpeg') {
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.convertToBlob({ type: `image/${format}`, quality });
}
