/*
 * Prepares product searches and runs them. A search is limited to the book of a color or made for
 * the user's subscription, and findProducts accepts either kind and unwraps the results.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { Product } from '@/color/Product';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import { CorvaneBridgeAPI } from '@/search/corvane/CorvaneBridgeAPI';
import { CorvaneProductSearch } from '@/search/corvane/CorvaneProductSearch';
import { ProductSearch } from '@/search/ProductSearch';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';

export type FoundProduct = ProductWithSelectedColor<Product>;

/**
 * Only k is put in lower case, so key must be given that way: "collection" finds "Collection". The
 * first match wins.
 */
export function findAttribute(wrapper: ColorWrapper, key: string): FilterDescriptor | undefined {
  return wrapper.product?.attributes().find(({ k }) => k.toLowerCase() === key);
}

/** Colors of a Corvane book go with others of the same book only. */
export function searchInBookOf(source: ColorWrapper): CorvaneProductSearch {
  // Without a collection the filters become null, not an empty list.
  const book = findAttribute(source, 'collection');
  return Object.assign(new CorvaneProductSearch(), { filter_descriptors: book ? [book] : null });
}

export async function searchInActivePackage(filters: FilterDescriptor[] = []): Promise<ProductSearch> {
  // Uses the first mode for the subscription held at the time of the call.
  const [mode] = await onlineModeForSub(CurrentUser.active_subscription);
  return Object.assign(ProductSearch.ProductSearch(mode), { filter_descriptors: filters });
}

/** The closest first. */
export async function findProducts(search: ProductSearch | CorvaneProductSearch): Promise<FoundProduct[]> {
  // The bridge returns the list itself, the other search an object around it. A failure of either
  // reaches the caller.
  const results =
    search instanceof CorvaneProductSearch
      ? await CorvaneBridgeAPI.search(search)
      : (await search.search()).results;
  // Keeps the order received; nothing is sorted here.
  return results.map(({ productWithSelectedColor }) => productWithSelectedColor);
}
