interface Limits {
  maxWidth: number;
  maxHeight: number;
  quality: number;
}

/** The picture as JPEG, turned as its camera says. */
export async function scaleDown(picture: Blob, { maxWidth, maxHeight, quality }: Limits): Promise<Blob> {
  const bitmap = await createImageBitmap(picture);
  const factor = Math.min(1, maxWidth / bitmap.width, maxHeight / bitmap.height);
  const canvas = new OffscreenCanvas(Math.round(bitmap.width * factor), Math.round(bitmap.height * factor));
  canvas.getContext('2d')?.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality });
}
