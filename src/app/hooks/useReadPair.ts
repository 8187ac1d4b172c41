/*
 * Reads a compared pair through readPair under the current illuminant, observer and target batch.
 * Because of useTargetBatch it throws when rendered outside a TargetBatchContext provider.
 */
import type { ComparedPair } from '@/color/commonBatches';
import { readPair } from '@/color/delta/readPair';
import { useIlluminantAndObserver } from './storeHooks';
import { useTargetBatch } from './useTargetBatch';

/** How a comparison is read under the user's settings. */
export function useReadPair({ sampleWrapper, standardWrapper }: ComparedPair) {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  return readPair(sampleWrapper, standardWrapper, { illuminant, observer, batch });
}
