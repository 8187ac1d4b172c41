/*
 * Reads the color settings from the store and builds two helpers from them. Both get the same
 * conditions, so the overall difference and the attribute tables agree.
 */
import { useCMYKProfileAndIntent, useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import { themeManager } from '@/theme/themeManager';
import { CompareDeltaHelper } from './CompareDeltaHelper';
import { DeltaAttrHelper } from './DeltaAttrHelper';

interface ComparedColors {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
  /** Unless given, the user's choice; the Pelmont edition measures by its own. */
  deltaEType?: DeltaFormula;
}

/** What there is to say of two colors under the user's settings. */
export function useHelpers({ standard, sample, deltaEType }: ComparedColors) {
  const [illuminantMode, observerMode] = useIlluminantAndObserver();
  const [cmykProfile, cmykIntent] = useCMYKProfileAndIntent();
  // Read even when another formula wins, because hooks must run in the same order on every render.
  const chosenFormula = useDeltaEType();
  const conditions = {
    illuminantMode,
    observerMode,
    deltaEType: deltaEType ?? (themeManager.isPelmont ? 'de_76' : chosenFormula),
    targetBatch: useTargetBatch(),
  };
  // New objects on every render, so they are unsuitable as stable dependencies. Only the attribute
  // helper needs the CMYK profile and intent.
  return {
    cdh: new CompareDeltaHelper({ ...conditions, standardWrapper: standard, sampleWrapper: sample }),
    deltaAttrHelper: new DeltaAttrHelper({ ...conditions, standard, sample, cmykProfile, cmykIntent }),
  };
}
