import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { store } from '@/app/state/store';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { reduxIllumObs } from '@/instrument/reduxIllumObs';

/** How the user measures and compares at the moment. */
export function useSearchConditions() {
  const [illuminant, observer] = useIlluminantAndObserver();
  return { illuminant, observer, deltaEType: useDeltaEType(), targetBatch: useTargetBatch() };
}

export type SearchConditions = ReturnType<typeof useSearchConditions>;

/** The conditions of this moment, for use outside a view. */
export function currentSearchConditions(): SearchConditions {
  const [illuminant, observer] = reduxIllumObs();
  const { deltaEType } = store.getState().colorNotation;
  return { illuminant, observer, deltaEType, targetBatch: reduxTargetBatch() };
}
