/*
 * Decides whether a page shows the values of a stored match or a delta computed for what is on it
 * now. The settings are joined into one string, which is compared with that of the first render,
 * and the selected color with the matched one. If both agree, the given values pass through; if
 * not, CompareDeltaHelper works out the delta and the search result is left out.
 */
import { useState } from 'react';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { CompareDeltaHelper } from '@/components/compare/CompareDeltaHelper';
import type { ProductSearchResult } from '@/search/ProductSearchResult';

interface Match {
  deltaE?: number | null;
  searchResult?: ProductSearchResult | null;
}

interface ShownColor extends Match {
  /** The colour that was matched. */
  matchedWrapper?: ColorWrapper | null;
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
}

/** The values of a match hold for its own colour and settings only; for others the difference is worked out anew. */
export function useShownMatch(shown: ShownColor): Match {
  const { matchedWrapper, standardWrapper, sampleWrapper, deltaE, searchResult } = shown;
  const [illuminantMode, observerMode] = useIlluminantAndObserver();
  const deltaEType = useDeltaEType();
  const targetBatch = useTargetBatch();
  const settings = [illuminantMode, observerMode, deltaEType, targetBatch].join();
  // Without a setter this stays at the settings of the first render, so going from D65 to A and
  // back makes the match count again.
  const [matchedUnder] = useState(settings);
  const isMatched =
    settings === matchedUnder && standardWrapper?.selectedIndex === matchedWrapper?.selectedIndex;
  if (isMatched) return { deltaE, searchResult };
  if (typeof deltaE !== 'number') return {};
  const conditions = { illuminantMode, observerMode, deltaEType, targetBatch };
  const helper = new CompareDeltaHelper({ ...conditions, standardWrapper, sampleWrapper });
  return { deltaE: helper.isComplete ? helper.deltaE : null };
}
