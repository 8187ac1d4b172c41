import type { ResizeOptions } from 'sharp';
import { ServiceError } from '../server/ServiceError';

interface Wishes extends Pick<ResizeOptions, 'width' | 'height' | 'fit'> {
  /** For formats that lose detail. */
  quality?: number;
}

/** JPEG, PNG and WebP. All others stay out: drawings, for one, can load files of this machine. */
const photo = /^(\xff\xd8\xff|\x89PNG|RIFF.{4}WEBP)/s;

/** A picture in another size, never larger than it is, in its own format and turned upright. */
export async function resizePicture(picture: Buffer, { quality = 80, ...size }: Wishes) {
  if (!photo.test(picture.toString('latin1', 0, 12))) throw new ServiceError('qi-bad-request');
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
