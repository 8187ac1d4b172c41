import { createHash } from 'node:crypto';
import type { LibraryColor, LibraryProduct } from '../LibraryProduct';

/** The same text always gives the same id, so what people saved still fits after a library is made again. */
export function uuidOf(text: string): string {
  const hex = createHash('sha1').update(text).digest('hex');
  const variant = ((Number.parseInt(hex[16], 16) & 3) | 8).toString(16);
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `5${hex.slice(13, 16)}`,
    variant + hex.slice(17, 20),
    hex.slice(20, 32),
  ].join('-');
}

export interface SampleAttributes {
  name: string;
  code: string;
  vendor: string;
  brand: string;
  collection: string;
  category: string;
  [further: string]: string;
}

/** Everything but name and code can be filtered. */
export function sampleProduct(
  attributes: SampleAttributes,
  colors: LibraryColor[],
  images?: LibraryProduct['images'],
): LibraryProduct {
  const { name, code, ...filters } = attributes;
  return {
    uuid: uuidOf(`${attributes.brand}/${code}/${name}`),
    attributes,
    filters,
    colors,
    images,
  };
}

/** Leaves out filter keys that offer no choice. */
export function withRealFilters(products: LibraryProduct[]): LibraryProduct[] {
  const values = new Map<string, Set<string>>();
  for (const { filters } of products) {
    for (const [key, value] of Object.entries(filters)) {
      values.set(key, (values.get(key) ?? new Set()).add(value));
    }
  }
  return products.map((product) => ({
    ...product,
    filters: Object.fromEntries(
      Object.entries(product.filters).filter(([key]) => (values.get(key)?.size ?? 0) > 1),
    ),
  }));
}
