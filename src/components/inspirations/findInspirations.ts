/*
 * Runs one search for a page of inspirations: color, filters and the window of `skip` and `limit`
 * are put on a fresh search object, and the products are picked from its results.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { Product } from '@/color/Product';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { ProductSearch } from '@/search/ProductSearch';

/** A picture with the color in it, kept like a product. */
export type Inspiration = ProductWithSelectedColor<Product>;

interface Wanted {
  /** Any color without it. */
  wrapper?: ColorWrapper | null;
  filters?: FilterDescriptor[];
  skip?: number;
  limit: number;
}

/**
 * `skip` counts pictures, not pages: with a limit of 20, the second page begins at 20.
 */
export async function findInspirations({ wrapper, filters = [], skip = 0, limit }: Wanted) {
  const search = ProductSearch.InspirationSearch();
  // Without a wrapper or a selected color the term is undefined, and no color narrows the search.
  search.colorSearchTerm = wrapper?.selectedColor()?.toColorSearchTerm();
  const { results } = await Object.assign(search, { filter_descriptors: filters, skip, limit }).search();
  return results.map(({ productWithSelectedColor }): Inspiration => productWithSelectedColor);
}
