import { type OrvikDatasetEntry, orvikDataset } from '@/color-science/orvik/orvikData';
import type { LibraryProduct } from '../LibraryProduct';
import { sampleProduct } from './sampleProduct';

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

const sampleOf = ({ orvik: { notation }, curves }: OrvikDatasetEntry, collection: string, code = notation) =>
  sampleProduct({ name: notation, code, ...maker, collection, category: categoryOf(notation) }, [
    { curve: curves['bx1-2'] },
  ]);

/**
 * The app searches a library for notations only when it finds a filter "Orvik 2050" there, and a single collection
 * makes no filter. So some notations also come in another one.
 */
export const orvikLibrary = (): LibraryProduct[] => [
  ...orvikDataset().map((entry) => sampleOf(entry, 'Orvik 2050')),
  ...orvikDataset()
    .filter((_, index) => index % 80 === 0)
    .map((entry) => sampleOf(entry, 'Orvik Gloss', `${entry.orvik.notation} Gloss`)),
];
