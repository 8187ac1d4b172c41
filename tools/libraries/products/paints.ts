import { ColorDelta } from '@/color-science/ColorDelta';
import { curveForHex } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import settings from '../../../services/settings.development.json';
import type { LibraryColor, LibraryProduct } from '../LibraryProduct';
import { pictureUrl } from './pictureUrl';
import { roomPicture, rooms } from './rooms';
import type { NamedColor } from './sampleColors';
import { sampleProduct } from './sampleProduct';

const brands = [
  ...settings.popularBrands,
  'Mattenby',
  'Siennaro',
  'Tintobello',
  'Umbradell',
  'A&B Paints',
  'Horvane',
];
const ranges = ['Classics', 'Nature', 'Studio'];
const categories = ['Interior', 'Exterior', 'Wood and Metal'];

const white = 0.9;

/** The curve of a colour with white paint in it; `part` is the white's share. */
const mixWithWhite = (hex: string, part: number): number[] =>
  curveForHex(hex).curve.map((value) => value * (1 - part) + white * part);

function colorsOf(hex: string, index: number): LibraryColor[] {
  if (index % 100 !== 7) return [{ hex }];
  const lighter = (part: number) => ({ curve: mixWithWhite(hex, part) });
  return index % 1000 === 7
    ? [
        { hex, part: 0.5 },
        { ...lighter(0.5), part: 0.3 },
        { ...lighter(0.75), part: 0.2 },
      ]
    : [
        { hex, part: 0.6 },
        { ...lighter(0.5), part: 0.4 },
      ];
}

const walls = rooms.map(({ wall }) => Lab.fromHex(wall));

/** Lists show the picture in place of the colour, so the room must have it on its wall. */
function imagesOf(hex: string, index: number): { kind: string; url: string }[] {
  const color = Lab.fromHex(hex);
  const room = walls.findIndex((wall) => ColorDelta.cie2000Lab(color, wall) <= 5);
  if (room < 0) return [];
  const tin = { kind: 'packaging', url: pictureUrl('tin.jpg') };
  return index % 2 === 0 ? [roomPicture(room), tin] : [roomPicture(room)];
}

function toPaint({ name, hex }: NamedColor, index: number): LibraryProduct {
  const brand = brands[index % brands.length];
  const round = Math.floor(index / brands.length);
  const product = sampleProduct(
    {
      name,
      code: `${brand.slice(0, 2).toUpperCase()} ${10000 + round}`,
      vendor: brand,
      brand,
      collection: `${brand} ${ranges[round % ranges.length]}`,
      category: categories[Math.floor(round / ranges.length) % categories.length],
    },
    colorsOf(hex, index),
    imagesOf(hex, index),
  );
  // Real libraries write a key in another way here and there.
  const isWrittenOtherwise = round % 25 === 1 && index % brands.length < 3;
  if (!isWrittenOtherwise) return product;
  const { brand: value, ...filters } = product.filters;
  return { ...product, filters: { ...filters, Brand: value } };
}

/** Paints of all brands; neighbours in the list get different ones. */
export const paints = (colors: readonly NamedColor[]): LibraryProduct[] => colors.map(toPaint);
