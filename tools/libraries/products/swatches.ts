import type { LibraryProduct } from '../LibraryProduct';
import { sampleColors } from './sampleColors';
import { sampleProduct } from './sampleProduct';

/** A small collection of one brand. */
export const swatches = (brand: string, collection: string): LibraryProduct[] =>
  sampleColors(40).map(({ name, hex }, index) =>
    sampleProduct(
      {
        name,
        code: `${collection.charAt(0)}${100 + index}`,
        vendor: brand,
        brand,
        collection,
        category: index % 2 ? 'Exterior' : 'Interior',
      },
      [{ hex }],
    ),
  );
