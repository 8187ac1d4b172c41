import type { CorvaneProductSearch } from './corvane/CorvaneProductSearch';
import type { ProductSearch } from './ProductSearch';

/** Tells searches apart by everything that they ask for. */
export function searchKey(search: ProductSearch | CorvaneProductSearch): string {
  // A colour without a Lab can't be written down; the search itself reports it.
  if (search.color_term && !search.color_term.auxSearchLab()) return 'no Lab';
  // A scan's record changes when its best match is kept with it, but its colour doesn't.
  return JSON.stringify({ ...search.toJSON(), scan: undefined });
}
