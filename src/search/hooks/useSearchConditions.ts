import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';

/** How the user measures and compares at the moment. */
export function useSearchConditions() {
  const [illuminant, observer] = useIlluminantAndObserver();
  return { illuminant, observer, deltaEType: useDeltaEType(), targetBatch: useTargetBatch() };
}

export type SearchConditions = ReturnType<typeof useSearchConditions>;
