/*
 * Makes 216 products under one vendor, with codes from RAL 1000 to RAL 8955 in steps of 37.
 */
import type { LibraryProduct } from '../LibraryProduct';
import { sampleColors } from './sampleColors';
import { sampleProduct } from './sampleProduct';

const vendor = 'RAL COLOR';

export const ralLibrary = (): LibraryProduct[] => [
  ...sampleColors(216).map(({ name, hex }, index) => {
    // Every third is an Effect colour; with K7 and K5 this makes four collections.
    const brand = index % 3 === 2 ? 'RAL Effect' : 'RAL Classic';
    return sampleProduct(
      {
        name,
        code: `RAL ${1000 + index * 37}`,
        vendor,
        brand,
        collection: `${brand} ${index < 108 ? 'K7' : 'K5'}`,
        category: index % 2 ? 'Exterior' : 'Interior',
      },
      [{ hex }],
    );
  }),
];
