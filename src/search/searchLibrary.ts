import { CurrentUser } from '@/account/CurrentUser';
import { findPackage } from '@/account/packageChoice';
import type { ProductSearch, ProductSearchResponse } from './ProductSearch';
import { isOnPhone } from './packages/onlineModeForSub';
import { SearchError, searchErrorCodeOf } from './SearchError';

async function isLibraryMissing({ online_mode, color_search_opts }: ProductSearch): Promise<boolean> {
  const { subscriptions, active_subscription } = CurrentUser;
  const { package_id } = color_search_opts;
  const library = package_id ? findPackage(subscriptions, Number(package_id)) : active_subscription;
  return online_mode !== 'online' && library !== undefined && !(await isOnPhone(library));
}

/** Tells a library that isn't on the phone, which pages can offer, from all other failures. */
export async function searchLibrary(search: ProductSearch): Promise<ProductSearchResponse> {
  try {
    return await search.search();
  } catch (error) {
    // A silent library wouldn't answer the next question either.
    if (searchErrorCodeOf(error) === 'no_answer') throw error;
    const isMissing = await isLibraryMissing(search).catch(() => false);
    throw isMissing ? new SearchError('missing_library') : error;
  }
}
