import { useUseSQLiteSearch } from '@/app/hooks/storeHooks';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import type { OnlineMode } from '@/color/ProductFilterSet';
import { askLibrary } from '../askLibrary';
import { createProductSearch } from '../createProductSearch';
import { useLibraryArrivals } from '../libraryArrivals';
import type { ProductSearchResult } from '../ProductSearchResult';
import { searchKey } from '../searchKey';
import { useSubscriptionId } from '../subscriptionId';
import { defaultPageSize, type Question } from './Question';
import type { LibraryFilters } from './useLibraryFilters';
import { usePages } from './usePages';
import { type SearchConditions, useSearchConditions } from './useSearchConditions';

type Results = readonly ProductSearchResult[];

interface SearchedPackage<Filters extends FilterSet> {
  /** The active package when left out. */
  library?: ProductSubscription;
  filters: LibraryFilters<Filters>;
  selectedFilters?: FilterDescriptor[];
  findMode(): Promise<OnlineMode>;
  /** Can add to the first page. */
  complete?(results: Results, conditions: SearchConditions): Promise<Results>;
}

/** What a package answers, and its filters. A change of the conditions asks again, and so does a new library. */
export function usePackageSearch<Filters extends FilterSet>(
  question: Question,
  { library, filters, selectedFilters, findMode, complete }: SearchedPackage<Filters>,
) {
  const { isPaused, forceOnline, occasion, searchWrapper, onAnswer, limit = defaultPageSize } = question;
  const conditions = useSearchConditions();
  const subscriptionId = useSubscriptionId();
  const usesSQLite = useUseSQLiteSearch();
  const libraryArrivals = useLibraryArrivals();
  const newSearch = () =>
    createProductSearch({
      ...question,
      limit,
      filters: selectedFilters ?? filters.filterSet?.selectedFilters ?? [],
      conditions,
      library,
    });
  const search = newSearch();
  const pages = usePages({
    question:
      isPaused || filters.filterSet === null
        ? undefined
        : [subscriptionId, libraryArrivals, usesSQLite, occasion, forceOnline, searchKey(search)].join('|'),
    limit,
    async readPage(skip, isAsked) {
      if (skip === 0) filters.loadMissing();
      const online_mode = forceOnline ? 'online' : await findMode();
      const results = await askLibrary(Object.assign(newSearch(), { skip, online_mode }), isAsked);
      if (skip > 0) return results;
      const firstPage = complete ? await complete(results, conditions) : results;
      onAnswer?.(firstPage, searchWrapper);
      return firstPage;
    },
  });
  const { filterSet, setFilterSet } = filters;
  return { ...pages, filterSet, setFilterSet, search };
}
