import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { themeManager, themeProvider } from '@/theme/themeManager';

const containing = (part: string) => (filter: FilterDescriptor) =>
  filter.v?.toLowerCase().includes(part) ?? false;

/** Of the two steel ranges one value each stands for all. */
function steelFilters(filters: FilterDescriptor[]): FilterDescriptor[] {
  const others = filters.filter(
    (filter) => filter.v && !containing('qrf')(filter) && !containing('lucenta')(filter),
  );
  return [filters.find(containing('qrf200 ultra')), filters.find(containing('lucenta')), ...others].flatMap(
    (filter) => filter ?? [],
  );
}

/** The values that narrow a search best, for the chips above its results. */
export function quickFiltersOf(filterSet: FilterSet): FilterDescriptor[] {
  const filters = filterSet.quickFilters({
    showVendorFilterOnly: false,
    brand: themeProvider.name,
    moveSelectedToFront: !themeManager.isPelmont,
  });
  return themeManager.isMirvo ? steelFilters(filters) : filters;
}
