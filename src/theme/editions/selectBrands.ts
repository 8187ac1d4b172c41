import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { ProductFilterSet } from '@/color/ProductFilterSet';

export const hasKey = (filter: FilterDescriptor, key: string): boolean => filter.k.toLowerCase() === key;

export const lowerCaseValue = (filter: FilterDescriptor): string => filter.v?.toLowerCase() ?? '';

/** Adds the filters of these brands to the selection, in the order of the names. */
export function selectBrands(filterSet: ProductFilterSet, names: readonly string[]): void {
  const found = names.flatMap((name) => {
    const isBrand = (filter: FilterDescriptor) =>
      hasKey(filter, 'brand') && lowerCaseValue(filter) === name.toLowerCase();
    return filterSet.allFilters.find(isBrand) ?? [];
  });
  filterSet.selectedFilters = [...filterSet.selectedFilters, ...found];
}
