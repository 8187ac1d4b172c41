import { markEdges, type Surfaces } from './findArea';
import { pictureColors } from './PictureColors';
import { WallError } from './WallError';

/** The largest photo. Its surfaces take a hundred times as many bytes. */
const maxPixels = 4_000_000;

export interface Size {
  width: number;
  height: number;
}

interface ReadOptions {
  /** How the app sees the picture. Files may hold it lying down, with a mark that says so. */
  shown?: Size;
  /** Longest side of a smaller copy. */
  maxSide?: number;
}

export interface Photo extends Surfaces, Size {
  /** The size of the picture itself, of which this may be a smaller copy. */
  full: Size;
  /** Three bytes for each pixel. */
  rgb: Buffer;
}

/** Reads a picture file for finding surfaces in it. */
export async function readSurfaces(file: Buffer, { shown, maxSide }: ReadOptions = {}): Promise<Photo> {
  const { default: sharp } = await import('sharp');
  const unreadable = () => {
    throw new WallError('This picture can’t be read.');
  };
  const source = sharp(file, { limitInputPixels: false });
  const own = await source.metadata().catch(unreadable);
  if (own.width * own.height > maxPixels) throw new WallError('This picture is too large.');

  const isAsStored = shown?.width === own.width && shown.height === own.height;
  const { data, info } = await (isAsStored ? source : source.rotate())
    .resize({ width: maxSide, height: maxSide, fit: 'inside', withoutEnlargement: true })
    .flatten({ background: '#ffffff' })
    .toColourspace('srgb')
    .raw()
    .toBuffer({ resolveWithObject: true })
    .catch(unreadable);
  const { width, height } = info;
  const blurred = await sharp(data, { raw: { width, height, channels: 3 } })
    .blur(1)
    .raw()
    .toBuffer();
  const smooth = pictureColors(blurred, width, height);
  return {
    width,
    height,
    full: isAsStored ? shown : own.autoOrient,
    rgb: data,
    picture: pictureColors(data, width, height),
    smooth,
    edges: markEdges(smooth),
  };
}
