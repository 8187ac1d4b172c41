import type { Conditions } from '@/color-science/conditions';
import { standardBatchForStep } from '../instruments/jobInstrument';
import type { PartOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import { resolveEntryConditions } from '../settings/conditions';

type StoredHex = Pick<
  PartOutline,
  'cachedStandardHex' | 'cachedHexIlluminant' | 'cachedHexObserver' | 'cachedHexBatch'
>;

/** The colour that is stored of a standard, if it was worked out for the same. */
export const storedHex = (
  part: StoredHex,
  { illuminant, observer }: Conditions,
  batch: string | null,
): string | null =>
  part.cachedHexIlluminant === illuminant &&
  part.cachedHexObserver === observer &&
  part.cachedHexBatch === batch
    ? part.cachedStandardHex
    : null;

/** The same in the mode and under the conditions of the part, without a look at the standard itself. */
export function storedStandardHex(
  part: StoredHex & Pick<PartOutline, 'settings'>,
  job?: Pick<QCJob, 'measurementMode'>,
): string | null {
  const { settings, cachedHexBatch } = part;
  // A colour without a batch may be from before the job got its mode.
  const batch = cachedHexBatch && standardBatchForStep({ settings, standardBatches: [cachedHexBatch] }, job);
  return batch ? storedHex(part, resolveEntryConditions({}, settings), batch) : null;
}
