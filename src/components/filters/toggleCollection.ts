import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { themeProvider } from '@/theme/themeManager';

const mainCollection = 'vandrel';

const collectionOf = ({ k, v }: FilterDescriptor) =>
  k.toLowerCase() === 'collection' ? v?.toLowerCase() : undefined;

/**
 * Some editions always search one of their collections. There the last one can't be switched off: another takes its
 * place. Gives what the press does, or nothing when it does nothing.
 */
export function toggleKeepingCollection(
  filterSet: FilterSet,
  filter: FilterDescriptor,
): (() => Promise<unknown>) | undefined {
  const { allowedCollectionFilters = [] } = themeProvider.options;
  const isAllowed = (value: FilterDescriptor) => allowedCollectionFilters.includes(collectionOf(value) ?? '');
  const isLast =
    isAllowed(filter) &&
    filterSet.isFilterSelected(filter) &&
    filterSet.selectedFilters.filter(isAllowed).length === 1;
  if (!isLast) return () => filterSet.toggleFilter(filter);

  const main = filterSet.availableFilters.find((value) => collectionOf(value) === mainCollection);
  if (!main || collectionOf(filter) === mainCollection) return undefined;
  return async () => {
    await filterSet.deselectFilter(filter);
    await filterSet.selectFilter(main);
  };
}
