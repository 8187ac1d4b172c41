import { SHARE_RECONCILE_QUEUE_TABLE } from '@/datastore/qcTables/QCTable';
import { ensureShares } from './ensureShares';
import { RetryQueue } from './RetryQueue';

/** Jobs of which something below may lack the shares of the job. */
const queue = new RetryQueue(SHARE_RECONCILE_QUEUE_TABLE, ['jobUUID'], (row, work) =>
  ensureShares(String(row.jobUUID), work),
);

/** Call it after everything that makes, finishes or discards records of a job that may be shared. Never fails. */
export async function enqueueShareReconciliation(jobUUID: string): Promise<void> {
  try {
    await queue.add({ jobUUID });
  } catch {
    return;
  }
  drainShareReconcileQueue().catch(() => {}); // The sync tries again.
}

export const drainShareReconcileQueue = (): Promise<void> => queue.drain();
export const hasPendingShareReconciliations = (): Promise<boolean> => queue.hasRows();
