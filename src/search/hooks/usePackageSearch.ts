/*
 * Joins filters, search conditions and a library into one paged search. Each render builds a
 * search, and its key together with the subscription, the arrivals and other values forms the
 * question for usePages, where a different string begins a new list. usePages then calls readPage,
 * which settles the mode and asks the library. matchWhileHidden takes the same path without
 * usePages.
 */
import { useUseSQLiteSearch } from '@/app/hooks/storeHooks';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import type { OnlineMode } from '@/color/ProductFilterSet';
import { askLibrary } from '../askLibrary';
import { createProductSearch } from '../createProductSearch';
import type { ProductSearchResult } from '../ProductSearchResult';
import { useLibraryArrivals } from '../packages/libraryArrivals';
import { useSubscriptionId } from '../packages/subscriptionId';
import { searchKey } from '../searchKey';
import { defaultPageSize, type Question } from './Question';
import type { LibraryFilters } from './useLibraryFilters';
import type { IsAsked } from './useOutcome';
import { usePages } from './usePages';
import { currentSearchConditions, type SearchConditions, useSearchConditions } from './useSearchConditions';

type Results = readonly ProductSearchResult[];

interface SearchedPackage<Filters extends FilterSet> {
  /** The active package when left out. */
  library?: ProductSubscription;
  filters: LibraryFilters<Filters>;
  /**
   * Replaces the choice in the filters when given, even when it is empty.
   */
  selectedFilters?: FilterDescriptor[];
  findMode(): Promise<OnlineMode>;
  /** Can add to the first page. */
  complete?(results: Results, question: Question, conditions: SearchConditions): Promise<Results>;
}

/** What a package answers, and its filters. A change of the conditions asks again, and so does a new library. */
export function usePackageSearch<Filters extends FilterSet>(
  question: Question,
  { library, filters, selectedFilters, findMode, complete }: SearchedPackage<Filters>,
) {
  const { isPaused, forceOnline, occasion, onAnswer, limit = defaultPageSize } = question;
  const conditions = useSearchConditions();
  const subscriptionId = useSubscriptionId();
  const usesSQLite = useUseSQLiteSearch();
  const libraryArrivals = useLibraryArrivals();
  // The defaults are the question and conditions of this render, while matchWhileHidden passes its
  // own. Filters that are missing or still loading count as nothing chosen.
  const newSearch = (asked = question, under = conditions) =>
    createProductSearch({
      ...asked,
      limit,
      filters: selectedFilters ?? filters.filterSet?.selectedFilters ?? [],
      conditions: under,
      library,
    });

  async function readPage(skip: number, isAsked: IsAsked, asked = question, under = conditions) {
    // Filters that failed get another try with each new list, not with each further page.
    if (skip === 0) filters.loadMissing();
    const online_mode = asked.forceOnline ? 'online' : await findMode();
    // Skip and mode are set after the key was taken from a search of its own, so neither begins a
    // new list.
    const results = await askLibrary(Object.assign(newSearch(asked, under), { skip, online_mode }), isAsked);
    // Later pages are returned as they come, since completing and reporting concern the first page
    // alone.
    if (skip > 0) return results;
    const firstPage = complete ? await complete(results, asked, under) : results;
    onAnswer?.(firstPage, asked.searchWrapper);
    return firstPage;
  }

  /** For a color that comes while the page is hidden: what isn't drawn asks nothing by itself. */
  async function matchWhileHidden(color: ColorWrapper): Promise<void> {
    // The text is dropped so that the colour alone is matched, while the filters are those of the
    // last render. The conditions are read at this moment, and the results leave through onAnswer,
    // as no page waits for them.
    const asked = { ...question, searchWrapper: color, textTerm: null };
    await readPage(0, () => false, asked, currentSearchConditions());
  }

  const search = newSearch();
  // Null filters are still loading and hold the question back. Undefined ones have failed, and the
  // search goes ahead without them.
  const pages = usePages({
    question:
      isPaused || filters.filterSet === null
        ? undefined
        : [subscriptionId, libraryArrivals, usesSQLite, occasion, forceOnline, searchKey(search)].join('|'),
    limit,
    readPage,
  });
  const { filterSet, setFilterSet } = filters;
  return { ...pages, filterSet, setFilterSet, search, matchWhileHidden };
}
