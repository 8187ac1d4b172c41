import type { ProductSearch } from './ProductSearch';

/** Tells searches apart by everything that they ask for. */
export function searchKey(search: ProductSearch): string {
  const text = JSON.stringify(search);
  let hash = 0;
  for (let index = 0; index < text.length; index++) {
    hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  }
  return `search:${hash}`;
}
