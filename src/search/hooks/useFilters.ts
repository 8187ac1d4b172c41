import { useEffect, useState } from 'react';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager } from '@/theme/themeManager';
import { excludeInspirationsFromColorMatchFilters } from '../filters/inspirationFilters';
import { loadFilterSet } from '../filters/loadFilterSet';
import { useSubscriptionId } from '../subscriptionId';

/** The filters of the active package; none while they load. */
export function useFilters() {
  const subscriptionId = useSubscriptionId();
  const [filterSet, setFilterSet] = useState<ProductFilterSet | null>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another package has other filters.
  useEffect(() => {
    let isOutdated = false;
    setFilterSet(null);
    loadFilterSet().then(
      (loaded) => {
        if (isOutdated || !loaded) return;
        setFilterSet(themeManager.isNorvette ? excludeInspirationsFromColorMatchFilters(loaded) : loaded);
      },
      // Without filters the tab goes on waiting; a choice of the package starts it anew.
      () => {},
    );
    return () => {
      isOutdated = true;
    };
  }, [subscriptionId]);

  return { filterSet, setFilterSet };
}
