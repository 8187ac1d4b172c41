import type { FilterSet } from '@/color/FilterSet';
import { type SearchOptions, type SearchTab, updateSearchResults } from '../updateSearchResults';

/** Gives what starts a search of the tab; the tab's setters tell how it goes. */
export const useUpdateSearchResults =
  (tab: SearchTab) =>
  (filterSet?: FilterSet | null, options?: SearchOptions): void =>
    void updateSearchResults(tab, filterSet, options);
