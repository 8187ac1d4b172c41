import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';

/** What a list hands to the filters page, which changes the list's own filter set. */
export interface FilterPageParams {
  filterSet?: FilterSet | null;
  onUpdate?: (filterSet: FilterSet) => void;
  /** Leaves out the choice of the package. */
  hideMoreFilters?: boolean;
}

/** How the page of a single key changes the filters page below it. */
export interface FilterKeyDetailParams {
  onToggleFilter(filter: FilterDescriptor): unknown;
  onClearFiltersForKey?(key: string): unknown;
}

/** Objects and functions can't travel in a route's parameters; a key to them can. */
function createRegistry<Entry>() {
  const entries = new Map<string, Entry>();
  return {
    store: (key: string, entry: Entry): void => void entries.set(key, entry),
    get: (key: string): Entry | undefined => entries.get(key),
    remove: (key: string): void => void entries.delete(key),
  };
}

/** By the list that opens the filters page. */
export const filterParamsRegistry = createRegistry<FilterPageParams>();
/** By the name of the filter key. */
export const filterKeyDetailParamsRegistry = createRegistry<FilterKeyDetailParams>();
