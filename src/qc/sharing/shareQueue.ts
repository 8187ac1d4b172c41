import { isInList } from '@/datastore/codec/isInList';
import { QC_SHARED_RECORDS_TABLE, SHARE_RECONCILE_QUEUE_TABLE } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database/types';
import { ensureShares } from './ensureShares';
import { RetryQueue } from './RetryQueue';

/** Jobs of which something below may lack the shares of the job. */
const queue = new RetryQueue(SHARE_RECONCILE_QUEUE_TABLE, ['jobUUID'], (row, work) =>
  ensureShares(String(row.jobUUID), work),
);

/** For records that the cloud doesn't have yet: the pass that uploads them gives them their shares. Never fails. */
export const awaitShares = (jobUUID: string): Promise<void> =>
  queue.add({ jobUUID }, { isAnew: true }).catch(() => {});

/** For jobs whose shares the cloud may have lost. */
export async function awaitAllShares({ run }: SqlConnection, jobUUIDs: readonly string[]): Promise<void> {
  const ids = JSON.stringify(jobUUIDs);
  await run(`DELETE FROM ${QC_SHARED_RECORDS_TABLE} WHERE jobUUID ${isInList}`, [ids]);
  await run(
    `INSERT OR REPLACE INTO ${SHARE_RECONCILE_QUEUE_TABLE} (jobUUID, retryCount, lastAttemptAt, createdAt)
      SELECT value, 0, 0, ? FROM json_each(?)`,
    [Date.now(), ids],
  );
}

/** Gives what lies below a job the shares that it may lack, now or with a later pass. Never fails. */
export async function enqueueShareReconciliation(jobUUID: string): Promise<void> {
  await awaitShares(jobUUID);
  drainShareReconcileQueue().catch(() => {}); // The sync tries again.
}

/** `hasUploaded`: shares may have failed for want of the records that are in the cloud now. */
export const drainShareReconcileQueue = ({ hasUploaded = false } = {}): Promise<void> =>
  queue.drain({ isAnew: hasUploaded });
export const hasPendingShareReconciliations = (): Promise<boolean> => queue.hasRows();
export const hasDueShareReconciliations = (): Promise<boolean> => queue.hasDue();
