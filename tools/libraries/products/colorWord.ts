import type { Lab } from '@/color-science/Lab';

type Shade = readonly [lightness: number, chroma: number, word: string];

/** What a colour without a hue is called from a lightness on, and the chroma that gives it one. */
const neutrals: readonly Shade[] = [
  [93, 11, 'White'],
  [88.5, 8, 'White'],
  [70, 6, 'Grey'],
  [23, 7, 'Grey'],
];
const black: Shade = [0, 11, 'Black'];

/** The hues up to an angle: their usual word, then others from a lightness and chroma on, of which the first counts. */
const hues: readonly (readonly [angle: number, usual: string, ...others: Shade[]])[] = [
  [12, 'Brown', [50, 0, 'Pink'], [0, 22, 'Red']],
  [37, 'Brown', [60, 0, 'Pink'], [0, 30, 'Red'], [52, 0, 'Pink']],
  [48, 'Brown', [74, 20, 'Peach'], [55, 38, 'Orange'], [0, 38, 'Red'], [62, 12, 'Pink'], [62, 0, 'Beige']],
  [72, 'Brown', [58, 39, 'Orange'], [76, 20, 'Peach'], [86, 0, 'Cream'], [62, 0, 'Beige']],
  [90, 'Brown', [80, 28, 'Yellow'], [57, 40, 'Yellow'], [86, 0, 'Cream'], [66, 0, 'Beige']],
  [98, 'Brown', [75, 26, 'Yellow'], [60, 38, 'Yellow'], [86, 0, 'Cream'], [70, 0, 'Beige'], [0, 24, 'Green']],
  [106, 'Green', [75, 26, 'Yellow'], [66, 38, 'Yellow'], [86, 0, 'Cream'], [75, 0, 'Beige']],
  [114, 'Green', [92, 26, 'Yellow'], [0, 16, 'Green'], [87, 0, 'Cream'], [75, 0, 'Beige']],
  [184, 'Green'],
  [222, 'Grey', [85, 0, 'Aqua'], [70, 11, 'Aqua'], [0, 12, 'Teal']],
  [287, 'Blue'],
  [296, 'Purple', [70, 0, 'Lilac'], [0, 35, 'Blue']],
  [304, 'Purple', [70, 0, 'Lilac'], [0, 65, 'Blue']],
  [326, 'Purple', [70, 0, 'Lilac']],
  [342, 'Purple', [62, 0, 'Pink']],
  [360, 'Purple', [49, 0, 'Pink']],
];

/** What people call a colour. */
export function colorWord(lab: Lab): string {
  const { L, c, h } = lab.toLCH();
  const [, hueFrom, neutral] = neutrals.find(([lightness]) => L >= lightness) ?? black;
  if (c < hueFrom) return neutral;
  const [, usual, ...others] = hues.find(([angle]) => h < angle) ?? hues[0];
  return others.find(([lightness, chroma]) => L >= lightness && c >= chroma)?.[2] ?? usual;
}
