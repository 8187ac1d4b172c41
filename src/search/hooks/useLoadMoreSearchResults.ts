/*
 * Reads further pages by running the tab's own product search again.
 */
import type { ProductSearch } from '../ProductSearch';
import { type PagedTab, useNextPage } from './useNextPage';

export const useLoadMoreSearchResults = (tab: PagedTab<ProductSearch>) =>
  useNextPage(tab, async (search) => (await search.search()).results);
