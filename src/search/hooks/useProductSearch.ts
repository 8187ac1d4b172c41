/*
 * Hands the question to usePackageSearch together with the current filters, a way to find the mode
 * and withRalColor as its completion.
 */
import { themeManager } from '@/theme/themeManager';
import { colorMatchFiltersWithoutInspirations } from '../filters/inspirationFilters';
import { onlineModeForSub } from '../packages/onlineModeForSub';
import { withRalColor } from '../withRalColor';
import type { Question } from './Question';
import { useFilters } from './useFilters';
import { usePackageSearch } from './usePackageSearch';

const findMode = async () => (await onlineModeForSub())[0];

/** Searches the active package. */
export function useProductSearch(question: Question) {
  const filters = useFilters();
  const { filterSet } = filters;
  // selectedFilters stays undefined until there is a filter set, and also while
  // matchesWithoutInspirations is off.
  return usePackageSearch(question, {
    filters,
    selectedFilters:
      filterSet && themeManager.matchesWithoutInspirations
        ? colorMatchFiltersWithoutInspirations(filterSet)
        : undefined,
    findMode,
    complete: withRalColor,
  });
}
