import type { ResizeOptions } from 'sharp';
import { ServiceError } from '../server/ServiceError';

interface Wishes extends Pick<ResizeOptions, 'width' | 'height' | 'fit'> {
  /** Of formats that lose detail. */
  quality?: number;
}

/** A picture in another size, never larger than it is, in its own format and turned upright. */
export async function resizePicture(picture: string | Buffer, { quality = 80, ...size }: Wishes) {
  // Loading it takes longer than the rest of the server's start.
  const { default: sharp } = await import('sharp');
  try {
    const { data, info } = await sharp(picture)
      .rotate()
      .resize({ ...size, withoutEnlargement: true })
      .jpeg({ quality, force: false })
      .webp({ quality, force: false })
      .toBuffer({ resolveWithObject: true });
    return { data, type: `image/${info.format}` };
  } catch {
    throw new ServiceError('qi-bad-request');
  }
}
