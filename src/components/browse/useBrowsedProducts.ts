/*
 * Feeds a list with products by handing usePages a question and a way to read one page. The
 * question is the library and everything in asked, as text, and the same asked is copied onto each
 * search, so a change to it changes the question as well. While the filters load or the list is
 * paused, there is no question.
 */
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import { appTracker } from '@/app/tracking/appTracker';
import type { FilterSet } from '@/color/FilterSet';
import { usePages } from '@/search/hooks/usePages';
import { onlineModeForSub } from '@/search/onlineModeForSub';
import { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

interface Choice {
  /** Null while it loads. */
  filterSet: FilterSet | null;
  text: string;
  isPaused: boolean;
}

/**
 * usePages and the search have to count in the same page size.
 */
const pageSize = 20;

/**
 * A first page that fails counts as empty, whereas an error on a later page reaches usePages. Only
 * this first search is tracked.
 */
async function readFirstPage(search: ProductSearch): Promise<ProductSearchResult[]> {
  try {
    const { results } = await search.search();
    appTracker.trackProductSearch(search, results);
    return results;
  } catch {
    return [];
  }
}

/** All products of the active library, page by page. Another filter or text begins anew. */
export function useBrowsedProducts({ filterSet, text, isPaused }: Choice) {
  const [targetIlluminant, targetObserver] = useIlluminantAndObserver();
  const libraryId = useProductSubscription()?.id;
  const filter_descriptors = filterSet?.selectedFilters ?? [];
  const asked = { text_term: text, filter_descriptors, targetIlluminant, targetObserver };
  const { items: results, loadMore } = usePages({
    question: filterSet && !isPaused ? JSON.stringify([libraryId, asked]) : undefined,
    limit: pageSize,
    async readPage(skip) {
      const [mode] = await onlineModeForSub();
      const search = Object.assign(ProductSearch.ProductSearch(mode), asked, {
        skip,
        limit: pageSize,
      });
      return skip === 0 ? readFirstPage(search) : (await search.search()).results;
    },
  });
  return { results, loadMore };
}
