import { type PagedTab, useNextPage } from '../hooks/useNextPage';
import { CorvaneBridgeAPI } from './CorvaneBridgeAPI';
import type { CorvaneProductSearch } from './CorvaneProductSearch';

/** Only browsing has pages: a search answers with all that it finds. */
export const useLoadMoreCorvaneSearchResults = (tab: PagedTab<CorvaneProductSearch>) => {
  const { productSearch: search } = tab;
  const isBrowsing = search && !search.text_term && !search.color_term;
  return {
    loadMoreSearchResults: useNextPage(
      { ...tab, productSearch: isBrowsing ? search : null },
      CorvaneBridgeAPI.search,
    ),
  };
};
