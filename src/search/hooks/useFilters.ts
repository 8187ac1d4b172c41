import { themeManager } from '@/theme/themeManager';
import { excludeInspirationsFromColorMatchFilters } from '../filters/inspirationFilters';
import { loadFilterSet } from '../filters/loadFilterSet';
import { useSubscriptionId } from '../packages/subscriptionId';
import { useLibraryFilters } from './useLibraryFilters';

async function load() {
  const loaded = await loadFilterSet();
  return loaded && themeManager.matchesWithoutInspirations
    ? excludeInspirationsFromColorMatchFilters(loaded)
    : loaded;
}

/** The filters of the active package. */
export const useFilters = () => useLibraryFilters(useSubscriptionId(), load);
