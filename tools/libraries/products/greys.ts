/*
 * Makes four grey products whose reflectance is the same at all 31 points from 400 to 700 nm, so
 * their lightness follows from one number.
 */
import type { LibraryProduct } from '../LibraryProduct';
import { sampleProduct } from './sampleProduct';

const greys: [
  code: string,
  name: string,
  collection: string,
  finish: string,
  category: string,
  reflectance: number,
][] = [
  ['T-1', 'Grey Twenty', 'Alpha Red', 'Matte', 'Interior', 0.2],
  ['T-2', 'Grey Twenty-One', 'Alpha Blue', 'Gloss', 'Interior', 0.21],
  ['T-3', 'Grey Twenty-Three', 'Beta One', 'Matte', 'Exterior', 0.23],
  ['T-4', 'Grey Fifty', 'Gamma One', 'Satin', 'Exterior', 0.5],
];

/** Flat curves: L* is the same under every light, a* and b* are 0. */
export const greyLibrary = (): LibraryProduct[] =>
  greys.map(([code, name, collection, finish, category, reflectance]) => {
    // The collection's first word is the brand: "Alpha Red" and "Alpha Blue" both belong to Alpha.
    const brand = collection.split(' ')[0];
    return sampleProduct({ name, code, vendor: brand, brand, collection, category, finish }, [
      { curve: Array(31).fill(reflectance) },
    ]);
  });
