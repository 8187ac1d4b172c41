/*
 * Feeds the general hook for library filters with the id and the loader of the active package.
 */
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager } from '@/theme/themeManager';
import { excludeInspirationsFromColorMatchFilters } from '../filters/inspirationFilters';
import { loadFilterSet } from '../filters/loadFilterSet';
import { useLibraryArrivals } from '../packages/libraryArrivals';
import { useSubscriptionId } from '../packages/subscriptionId';
import { useLibraryFilters } from './useLibraryFilters';

/**
 * An undefined result passes through unchanged. Otherwise the inspiration filters are taken out,
 * in editions that match without them, before the hook holds the set.
 */
async function load(latest?: ProductFilterSet) {
  const loaded = await loadFilterSet(latest);
  return loaded && themeManager.matchesWithoutInspirations
    ? excludeInspirationsFromColorMatchFilters(loaded)
    : loaded;
}

/** The filters of the active package. */
export const useFilters = () => useLibraryFilters(useSubscriptionId(), load, useLibraryArrivals());
