import type { PictureColors } from './PictureColors';

const edgeReach = 3;
const edgeDifference = 0.025;
const maxLightnessStep = 0.02;
/** Noise is as strong as this from one pixel to the next, borders are stronger. */
const maxLightnessNoise = 0.05;
const maxColorDifference = 0.03;

/** Pixels close to the border between two surfaces. Borders are soft in photos: a fill would run over them. */
export function markEdges({ width, height, L, a, b }: PictureColors): Uint8Array {
  const edges = new Uint8Array(width * height);
  const differ = (one: number, other: number) =>
    (L[one] - L[other]) ** 2 + (a[one] - a[other]) ** 2 + (b[one] - b[other]) ** 2 > edgeDifference ** 2;
  for (let y = 0; y < height; y++) {
    const above = Math.max(0, y - edgeReach) * width;
    const below = Math.min(height - 1, y + edgeReach) * width;
    const row = y * width;
    for (let x = 0; x < width; x++) {
      const isEdge =
        differ(row + Math.max(0, x - edgeReach), row + Math.min(width - 1, x + edgeReach)) ||
        differ(above + x, below + x);
      if (isEdge) edges[row + x] = 1;
    }
  }
  return edges;
}

/** The pixels of a surface, by their places in the picture. */
export type Area = Int32Array;

/** What areas are found in. */
export interface Surfaces {
  /** As it is. */
  picture: PictureColors;
  /** Without its noise. */
  smooth: PictureColors;
  edges: Uint8Array;
}

const reachOfFinger = 12;

/** People also tap close to a border. The surface is then that of the nearest pixel which looks like the tapped one. */
export function findStart(
  { picture: { width, height, L, a, b }, edges }: Surfaces,
  x: number,
  y: number,
): number {
  const tapped = y * width + x;
  let nearest = tapped;
  let shortest = Number.POSITIVE_INFINITY;
  for (
    let nextY = Math.max(0, y - reachOfFinger);
    nextY <= Math.min(height - 1, y + reachOfFinger);
    nextY++
  ) {
    for (
      let nextX = Math.max(0, x - reachOfFinger);
      nextX <= Math.min(width - 1, x + reachOfFinger);
      nextX++
    ) {
      const pixel = nextY * width + nextX;
      const distance = (nextX - x) ** 2 + (nextY - y) ** 2;
      const isAlike =
        Math.abs(L[pixel] - L[tapped]) < maxLightnessNoise &&
        (a[pixel] - a[tapped]) ** 2 + (b[pixel] - b[tapped]) ** 2 < maxColorDifference ** 2;
      if (edges[pixel] || !isAlike || distance >= shortest) continue;
      nearest = pixel;
      shortest = distance;
    }
  }
  return nearest;
}

/** The even surface around a pixel, up to its borders. */
export function findArea({ picture, smooth, edges }: Surfaces, start: number): Area {
  const { width, height } = picture;
  const found = new Int32Array(width * height);
  const isFound = new Uint8Array(width * height);
  let count = 0;
  const add = (pixel: number) => {
    isFound[pixel] = 1;
    found[count++] = pixel;
  };
  const continues = ({ L, a, b }: PictureColors, pixel: number, from: number, maxStep: number) =>
    !isFound[pixel] &&
    Math.abs(L[pixel] - L[from]) < maxStep &&
    (a[pixel] - smooth.a[start]) ** 2 + (b[pixel] - smooth.b[start]) ** 2 < maxColorDifference ** 2;

  add(start);
  for (let index = 0; index < count; index++) {
    const from = found[index];
    const x = from % width;
    const look = (pixel: number) => {
      if (!edges[pixel] && continues(smooth, pixel, from, maxLightnessStep)) add(pixel);
    };
    if (x > 0) look(from - 1);
    if (x < width - 1) look(from + 1);
    if (from >= width) look(from - width);
    if (from < width * (height - 1)) look(from + width);
  }

  // Over the band of edge pixels, up to the border itself and into its corners.
  let ring = 0;
  for (let round = 0; round <= edgeReach; round++) {
    const end = count;
    for (let index = ring; index < end; index++) {
      const from = found[index];
      const [x, y] = [from % width, Math.floor(from / width)];
      for (let nextY = Math.max(0, y - 1); nextY <= Math.min(height - 1, y + 1); nextY++) {
        for (let nextX = Math.max(0, x - 1); nextX <= Math.min(width - 1, x + 1); nextX++) {
          const pixel = nextY * width + nextX;
          if (continues(picture, pixel, from, maxLightnessNoise)) add(pixel);
        }
      }
    }
    ring = end;
  }
  return found.slice(0, count);
}
