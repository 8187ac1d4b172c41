import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { lowerCaseFilter } from './lowerCaseFilter';

/** Adds the filters of these brands to the selection, in the order of the names. */
export function selectBrands(filterSet: ProductFilterSet, names: readonly string[]): void {
  const found = names.flatMap(
    (name) =>
      filterSet.allFilters.find((filter) => {
        const { key, value } = lowerCaseFilter(filter);
        return key === 'brand' && value === name.toLowerCase();
      }) ?? [],
  );
  filterSet.selectedFilters = [...filterSet.selectedFilters, ...found];
}
