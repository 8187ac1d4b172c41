import { type FilterDescriptor, isSameFilter } from '@/color/FilterDescriptor';
import type { ProductFilterSet } from '@/color/ProductFilterSet';

const looksSame = (a: FilterDescriptor, b: FilterDescriptor) =>
  a === b || (isSameFilter(a)(b) && a.kt === b.kt && a.vt === b.vt);

const isSameList = (a: FilterDescriptor[], b: FilterDescriptor[]) =>
  a === b || (a.length === b.length && a.every((filter, index) => looksSame(filter, b[index])));

export const hasSameFilters = (a: ProductFilterSet | null, b: ProductFilterSet | null): boolean =>
  a === b ||
  (a !== null &&
    b !== null &&
    a.online_mode === b.online_mode &&
    a.isInspirationsFilterSet === b.isInspirationsFilterSet &&
    isSameList(a.selectedFilters, b.selectedFilters) &&
    isSameList(a.availableFilters, b.availableFilters) &&
    isSameList(a.allFilters, b.allFilters));
