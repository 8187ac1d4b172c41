/*
 * Answers a Corvane search for one tab, from the cache where it can and over the bridge otherwise.
 * Each call begins a round before anything else, even when the cache has the answer, so that an
 * older request still under way finds itself overtaken and leaves the list alone. A request that
 * fails leaves the empty list set before it.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { CorvaneBridgeAPI } from '@/search/corvane/CorvaneBridgeAPI';
import type { CorvaneFilterSet } from '@/search/corvane/CorvaneFilterSet';
import type { CorvaneProductSearch } from '@/search/corvane/CorvaneProductSearch';
import {
  cacheSearchResults,
  extractResultIds,
  getCachedSearch,
  storeSearchResults,
} from '@/search/searchResultCache';
import type { SearchTab } from '@/search/updateSearchResults';
import { wrapperCacheId } from '@/search/wrapperCacheId';

interface CorvaneTab extends Pick<SearchTab, 'rounds' | 'setSearchResults' | 'setLoading'> {
  search: CorvaneProductSearch;
  filters?: CorvaneFilterSet | null;
  searchWrapper: ColorWrapper | null;
  textTerm: string | null;
  /** Conditions of the comparison, in a fixed order. */
  conditions: readonly string[];
}

/** Searches the Corvane libraries, which have a service and a form of request of their own. */
export async function searchCorvane(tab: CorvaneTab): Promise<void> {
  const { search, filters, searchWrapper, textTerm, rounds, setSearchResults, setLoading } = tab;
  const round = rounds.begin();
  const selected = filters?.selectedFilters ?? [];
  // Sorted, so that the order of choosing doesn't matter: b:2 then a:1 gives the same key as a:1
  // then b:2.
  const filterKey = JSON.stringify(selected.map(({ k, v }) => `${k}:${v}`).sort());
  const key = ['corvane', wrapperCacheId(searchWrapper), textTerm ?? '', filterKey, ...tab.conditions].join(
    '|',
  );
  const cachedIds = getCachedSearch(key);
  if (cachedIds) {
    setSearchResults(cachedIds);
    // An older request no longer ends the loading state once this round has begun, so it has to
    // end here.
    setLoading(false);
    return;
  }
  setLoading(true);
  setSearchResults([]);
  search.reset();
  search.filter_descriptors = selected;
  search.color_term = searchWrapper?.selectedColor()?.toColorSearchTerm();
  search.text_term = textTerm?.replaceAll('*', '');
  try {
    const results = await CorvaneBridgeAPI.search(search);
    // An overtaken answer is still stored under its own key, but must not replace the list of the
    // newer search.
    if (!round.isNewest()) {
      storeSearchResults(key, results, searchWrapper);
      return;
    }
    cacheSearchResults(key, results, searchWrapper);
    setSearchResults(extractResultIds(results));
  } catch {
    // The list stays empty.
  } finally {
    if (round.isNewest()) setLoading(false);
  }
}
