import { toRecord, toText } from '@/lib/json';

/** Batches named by words come from newer instruments and go first; Labs without a batch go last. */
function rank(lab: object, targetBatch: string | null): number {
  const batch = toText(toRecord(lab).batch);
  if (!batch) return 3;
  if (batch === targetBatch) return 0;
  return /^\d/.test(batch) ? 2 : 1;
}

/** The matching side prefers the first batch that it can compare. */
export const orderBatchedLabs = (labs: readonly object[], targetBatch: string | null): object[] =>
  labs
    .map((lab) => ({ lab, rank: rank(lab, targetBatch) }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ lab }) => lab);
