import { setImmediate } from 'node:timers/promises';
import { createTurns } from '@/lib/turns';
import { type Area, findArea, findStart } from './findArea';
import { findRegions } from './findRegions';
import { toOkLab, writeRgb } from './PictureColors';
import { readSurfaces, type Size } from './readSurfaces';
import { WallError } from './WallError';

export interface Selection {
  /** The tapped pixel of the picture as the app sees it. */
  x: number;
  y: number;
  /** The kind of surface, for selections without a tap. */
  region: string;
  /** "#4a90d9" */
  color: string;
}

/** Large enough to tell surfaces apart. */
const sideForRegions = 600;

export async function analyzeWalls(file: Buffer, shown?: Size) {
  const photo = await readSurfaces(file, { shown, maxSide: sideForRegions });
  return { ...photo.full, regions: findRegions(photo) };
}

/** Paints an area. Light, shade and texture stay: each pixel keeps its lightness relative to the whole area's. */
function paint(target: Uint8Array, lightness: Float32Array, area: Area, color: string): void {
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  const [L, a, b] = toOkLab(red, green, blue);
  const mean = area.reduce((sum, pixel) => sum + lightness[pixel], 0) / area.length || 1;
  for (const pixel of area) writeRgb(target, pixel * 3, (L * lightness[pixel]) / mean, a, b);
}

async function recolor(file: Buffer, shown: Size, selections: readonly Selection[]) {
  const photo = await readSurfaces(file, { shown });
  const { width, height } = photo;

  /** From 0 to 1. */
  async function placeOf({ x, y, region }: Selection): Promise<{ x: number; y: number }> {
    if (!region) return { x: (x + 0.5) / shown.width, y: (y + 0.5) / shown.height };
    const { regions } = await analyzeWalls(file, shown);
    const largest = regions.find(({ type }) => type === region);
    if (!largest) throw new WallError(`There is no ${region} in this picture.`);
    return largest;
  }

  const result = Buffer.from(photo.rgb);
  const masks = Buffer.alloc(width * height);
  const shares: number[] = [];
  for (const [index, selection] of selections.entries()) {
    // Each takes a while, and others wait.
    await setImmediate();
    const { x, y } = await placeOf(selection);
    const area = findArea(photo, findStart(photo, Math.floor(x * width), Math.floor(y * height)));
    paint(result, photo.picture.L, area, selection.color);
    for (const pixel of area) masks[pixel] = index + 1;
    shares.push((100 * area.length) / (width * height));
  }

  const { default: sharp } = await import('sharp');
  const toPng = (raw: Buffer, channels: 1 | 3) =>
    sharp(raw, { raw: { width, height, channels } }).png().toBuffer();
  return { picture: await toPng(result, 3), masks: await toPng(masks, 1), shares };
}

/** Each picture holds up everybody for a second or two at a time, and several at once for all of these together. */
const inTurn = createTurns();

/** Gives surfaces of a photo other colors, one after the other. */
export const recolorWalls = (file: Buffer, shown: Size, selections: readonly Selection[]) =>
  inTurn(() => recolor(file, shown, selections));
