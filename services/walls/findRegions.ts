/*
 * Samples a picture on a grid and grows a surface with findArea from each sample that is neither
 * on an edge nor inside a surface found before. Surfaces with a large enough share become regions,
 * named by the border of the picture they touch.
 */
import { findArea, type Surfaces } from './findArea';

export interface Region {
  type: 'ceiling' | 'floor' | 'wall';
  /** How much of the picture it takes, in percent. */
  share: number;
  /** A place in it, from 0 to 1. */
  x: number;
  y: number;
}

const seedsPerSide = 40;
const minShare = 2;

/** The larger even surfaces of a picture, the largest first. */
export function findRegions(surfaces: Surfaces): Region[] {
  const { width, height } = surfaces.picture;
  const isTaken = new Uint8Array(width * height);
  const regions: Region[] = [];
  for (let row = 0; row < seedsPerSide; row++) {
    for (let column = 0; column < seedsPerSide; column++) {
      // The middle of a grid cell, from 0.0125 to 0.9875, so the pixel below stays inside the
      // picture.
      const [x, y] = [(column + 0.5) / seedsPerSide, (row + 0.5) / seedsPerSide];
      const start = Math.floor(y * height) * width + Math.floor(x * width);
      if (isTaken[start] || surfaces.edges[start]) continue;
      const area = findArea(surfaces, start);
      // Small areas are marked too, which spares later seeds from growing them again.
      for (const pixel of area) isTaken[pixel] = 1;
      const share = (100 * area.length) / (width * height);
      if (share < minShare) continue;
      const touchesTop = area.some((pixel) => pixel < width);
      const touchesBottom = area.some((pixel) => pixel >= width * (height - 1));
      // An area that reaches both top and bottom counts as a ceiling.
      regions.push({ type: touchesTop ? 'ceiling' : touchesBottom ? 'floor' : 'wall', share, x, y });
    }
  }
  return regions.sort((one, other) => other.share - one.share);
}
