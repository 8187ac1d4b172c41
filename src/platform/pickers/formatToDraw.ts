import { hasPosition } from './hasPosition';
import type { PictureLimits } from './types';

export type PictureFormat = 'jpeg' | 'png' | 'webp';

/** For pictures that go up to the cloud. */
export const uploadLimits: PictureLimits = { maxWidth: 2048, maxHeight: 2048, quality: 0.9 };

/** Nothing for a format that the services don't give out. Names and pickers can be wrong about it. */
function formatOf(content: Uint8Array): PictureFormat | undefined {
  const text = String.fromCharCode(...content.subarray(0, 12));
  if (text.startsWith('\xff\xd8\xff')) return 'jpeg';
  if (text.startsWith('\x89PNG')) return 'png';
  return /^RIFF.{4}WEBP/s.test(text) ? 'webp' : undefined;
}

/** In which a picture has to be drawn anew before it goes up. Nothing when it stays as it is. */
export function formatToDraw(
  content: Uint8Array,
  { width, height }: { width: number; height: number },
): PictureFormat | undefined {
  const format = formatOf(content);
  // A picker that doesn't know the size gives 0 or less.
  const fits = width > 0 && width <= uploadLimits.maxWidth && height <= uploadLimits.maxHeight;
  return format && fits && !hasPosition(content) ? undefined : (format ?? 'jpeg');
}
