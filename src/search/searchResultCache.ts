import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Product } from '@/color/Product';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { LRUCache } from './LRUCache';
import type { ProductSearchResult } from './ProductSearchResult';
import { getCurrentSubscriptionId, onSubscriptionChange } from './subscriptionId';

interface CachedSearch {
  ids: string[];
  results: readonly ProductSearchResult[];
  sampleWrapper: ColorWrapper | null;
}

// Lists hold uuids only. What they stand for lies here, in the current set; whoever searched last has filled it.
let currentResults = new Map<string, ProductSearchResult>();
let currentSample: ColorWrapper | null = null;

const searches = new LRUCache<string, CachedSearch>(20);

/** The same question has another answer in another library. */
const scoped = (key: string) => `${getCurrentSubscriptionId() ?? 'none'}:${key}`;

const uuidOf = ({ productWithSelectedColor }: ProductSearchResult) => productWithSelectedColor.product.uuid;

export const extractResultIds = (results: readonly ProductSearchResult[]): string[] =>
  results.flatMap((result) => uuidOf(result) || []);

export function setSearchResults(
  results: readonly ProductSearchResult[],
  sampleWrapper: ColorWrapper | null = null,
): void {
  currentResults = new Map(
    results.filter((result) => uuidOf(result)).map((result) => [uuidOf(result), result]),
  );
  currentSample = sampleWrapper;
}

export function appendSearchResults(results: readonly ProductSearchResult[]): void {
  for (const result of results) {
    const uuid = uuidOf(result);
    if (uuid && !currentResults.has(uuid)) currentResults.set(uuid, result);
  }
}

/** Keeps an answer for later without showing it. */
export function storeSearchResults(
  key: string,
  results: readonly ProductSearchResult[],
  sampleWrapper: ColorWrapper | null,
): void {
  searches.set(scoped(key), { ids: extractResultIds(results), results: [...results], sampleWrapper });
}

export function cacheSearchResults(
  key: string,
  results: readonly ProductSearchResult[],
  sampleWrapper: ColorWrapper | null,
): void {
  setSearchResults(results, sampleWrapper);
  storeSearchResults(key, results, sampleWrapper);
}

/** Makes a kept answer the current set and gives its uuids. */
export function getCachedSearch(key: string): string[] | null {
  const cached = searches.get(scoped(key));
  if (!cached) return null;
  setSearchResults(cached.results, cached.sampleWrapper);
  return cached.ids;
}

export const getSearchResult = (uuid: string): ProductSearchResult | null => currentResults.get(uuid) ?? null;

/** The colour that the current results were compared with. */
export const getSampleWrapper = (): ColorWrapper | null => currentSample;

/** Lets a detail page find a product that was not compared with the sample. */
export function storeProductForNavigation(wrapper: ProductWithSelectedColor<Product>): void {
  appendSearchResults([{ productWithSelectedColor: wrapper }]);
}

onSubscriptionChange(() => {
  setSearchResults([]);
  searches.clear();
});
