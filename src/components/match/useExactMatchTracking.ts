/*
 * Reports to the tracker when an exact match comes to be offered for the searched colour, along
 * with the best result at that moment.
 */
import { useEffect, useEffectEvent } from 'react';
import { appTracker } from '@/app/tracking/appTracker';
import { ExactMatchViewContext } from '@/app/tracking/eventTypes';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { shouldShowExactMatchItem } from '@/search/exactMatch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

/** Counts once how often people could have had a paint mixed exactly. */
export function useExactMatchTracking(
  searchWrapper: ColorWrapper | null,
  results: readonly ProductSearchResult[] = [],
): void {
  const isOffered = shouldShowExactMatchItem(searchWrapper, results);
  // An effect event reads the latest results without being a dependency, so a longer list doesn't
  // count again. Without any results, the fields of the best one stay undefined.
  const track = useEffectEvent(() => {
    const [best] = results;
    const helper = new ThemedAttrHelper(best?.productWithSelectedColor.product);
    appTracker.trackExactMatchViewed({
      context: ExactMatchViewContext.SearchResultItem,
      topSearchResultDeltaE: best?.delta_e,
      topSearchResultProductName: helper.name(),
      topSearchResultProductCode: helper.code() ?? undefined,
      scanId: getScan(searchWrapper)?.extra_data.scan_uuid ?? undefined,
    });
  });
  // Runs when the offer appears or goes. An offer that goes and returns is counted anew.
  useEffect(() => {
    if (isOffered) track();
  }, [isOffered]);
}
