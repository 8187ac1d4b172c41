/**
 * Shrinks a picture to optional limits and encodes it as JPEG; a limit left out is infinite and so
 * never decides the factor.
 */
interface Limits {
  maxWidth?: number;
  maxHeight?: number;
  quality?: number;
}

/** The picture as JPEG, turned as its camera says. What was transparent is white. */
export async function scaleDown(
  picture: Blob,
  { maxWidth = Infinity, maxHeight = Infinity, quality = 0.9 }: Limits = {},
): Promise<Blob> {
  const bitmap = await createImageBitmap(picture);
  // The 1 keeps small pictures from growing: 800 x 600 with a `maxWidth` of 400 gives 0.5, so 400
  // x 300.
  const factor = Math.min(1, maxWidth / bitmap.width, maxHeight / bitmap.height);
  const canvas = new OffscreenCanvas(Math.round(bitmap.width * factor), Math.round(bitmap.height * factor));
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser draws no pictures');
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality });
}
