import { useEffect, useRef, useState } from 'react';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { appTracker } from '@/app/tracking/appTracker';
import type { FilterSet } from '@/color/FilterSet';
import { onlineModeForSub } from '@/search/onlineModeForSub';
import { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

interface Browsing {
  search: ProductSearch;
  /** Length of the list when its next page was asked for. */
  askedAt?: number;
}

interface Choice {
  /** Null while it loads. */
  filterSet: FilterSet | null;
  text: string;
  isPaused: boolean;
}

/** Nothing when the search fails. */
async function firstPage(search: ProductSearch): Promise<ProductSearchResult[]> {
  try {
    [search.online_mode] = await onlineModeForSub();
    const { results } = await search.search();
    appTracker.trackProductSearch(search, results);
    return results;
  } catch {
    return [];
  }
}

/** All products of the active library, page by page. Another filter or text begins anew. */
export function useBrowsedProducts({ filterSet, text, isPaused }: Choice) {
  const [illuminant, observer] = useIlluminantAndObserver();
  const [results, setResults] = useState<readonly ProductSearchResult[] | null>(null);
  const browsing = useRef<Browsing>(undefined);

  useEffect(() => {
    if (!filterSet || isPaused) return undefined;
    const search = ProductSearch.ProductSearch();
    Object.assign(search, { targetIlluminant: illuminant, targetObserver: observer, text_term: text });
    search.filter_descriptors = [...filterSet.selectedFilters];
    const current = { search };
    browsing.current = current;
    setResults(null);
    void firstPage(search).then((found) => {
      if (browsing.current === current) setResults(found);
    });
    return () => {
      browsing.current = undefined;
    };
  }, [filterSet, text, isPaused, illuminant, observer]);

  /** Asks for each page once, and again only after a failure. */
  async function loadMore() {
    const { current } = browsing;
    if (!current || !results?.length || current.askedAt === results.length) return;
    const { search } = current;
    current.askedAt = results.length;
    search.skip += search.limit;
    try {
      const { results: page } = await search.search();
      if (browsing.current === current) setResults([...results, ...page]);
    } catch {
      search.skip -= search.limit;
      current.askedAt = undefined;
    }
  }

  return { results, loadMore };
}
