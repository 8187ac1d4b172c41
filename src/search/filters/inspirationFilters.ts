import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';

// Rooms and ideas lie in the same libraries as colours, as the category "Inspirations".

const normal = (text = '') => text.trim().toLowerCase();
const isCategory = ({ k }: FilterDescriptor) => normal(k) === 'category';
const isInspirations = (filter: FilterDescriptor) =>
  isCategory(filter) && normal(filter.v) === 'inspirations';
const isColorFilter = (filter: FilterDescriptor) => !isInspirations(filter);

type FilterLists = Pick<FilterSet, 'allFilters' | 'availableFilters' | 'selectedFilters'>;

/** The filters of a colour search. Without a chosen category it covers all but the inspirations. */
export function colorMatchFiltersWithoutInspirations({
  selectedFilters,
  allFilters,
}: Pick<FilterLists, 'selectedFilters' | 'allFilters'>): FilterDescriptor[] {
  const selected = selectedFilters.filter(isColorFilter);
  if (selected.some(isCategory)) return selected;
  const categories = new Map<string, FilterDescriptor>();
  for (const filter of allFilters.filter(isCategory).filter(isColorFilter)) {
    const value = normal(filter.v);
    if (value && !categories.has(value)) categories.set(value, filter);
  }
  return [...selected, ...categories.values()];
}

/** Takes the inspirations out of the set itself; a single category that is left offers no choice. */
export function excludeInspirationsFromColorMatchFilters<Lists extends FilterLists>(filterSet: Lists): Lists {
  filterSet.allFilters = filterSet.allFilters.filter(isColorFilter);
  filterSet.availableFilters = filterSet.availableFilters.filter(isColorFilter);
  filterSet.selectedFilters = filterSet.selectedFilters.filter(isColorFilter);
  if (filterSet.availableFilters.filter(isCategory).length < 2) {
    const isOther = (filter: FilterDescriptor) => !isCategory(filter);
    filterSet.availableFilters = filterSet.availableFilters.filter(isOther);
    filterSet.selectedFilters = filterSet.selectedFilters.filter(isOther);
  }
  return filterSet;
}
