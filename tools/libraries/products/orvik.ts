import { orvikDataset } from '@/color-science/orvikData';
import type { LibraryProduct } from '../LibraryProduct';
import { sampleProduct } from './sampleProduct';
import { testProducts } from './testProducts';

const maker = { vendor: 'Orvik', brand: 'Orvik' };

/** "S 2050-Y90R" lies between yellow and red; greys end in "N". */
const categoryOf = (notation: string) => {
  const hue = notation.split('-')[1];
  const names: Record<string, string> = {
    Y: 'Yellow to Red',
    R: 'Red to Blue',
    B: 'Blue to Green',
    G: 'Green to Yellow',
  };
  return names[hue[0]] ?? 'Neutral';
};

export const orvikLibrary = (): LibraryProduct[] => [
  ...testProducts({ ...maker, category: 'Neutral' }),
  ...orvikDataset().map(({ orvik, curves }) =>
    sampleProduct(
      {
        name: orvik.notation,
        code: orvik.notation,
        ...maker,
        collection: 'Orvik 2050',
        category: categoryOf(orvik.notation),
      },
      [{ curve: curves['bx1-2'] }],
    ),
  ),
];
