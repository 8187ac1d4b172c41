import { readFileSync } from 'node:fs';

export interface NamedColor {
  name: string;
  hex: string;
}

/** Apostrophes are those of a keyboard, as people type them. */
const toSampleColor = ({ name, hex }: NamedColor): NamedColor => ({ name: name.replaceAll('’', "'"), hex });

// Read as files: the package's module forms differ between import and require.
const readColors = (file: string): NamedColor[] =>
  JSON.parse(readFileSync(`node_modules/color-name-list/dist/${file}`, 'utf8')).map(toSampleColor);

export const allColors = () => readColors('colornames.json');
export const bestColors = () => readColors('colornames.bestof.json');
export const shortColors = () => readColors('colornames.short.json');

/** So many of a list, evenly spread over it. */
export const spread = <Item>(items: readonly Item[], count: number): Item[] =>
  Array.from({ length: count }, (_, index) => items[Math.floor((index * items.length) / count)]);
