import { toUnix } from '@/i18n/dates';
import { toRecord } from '@/platform/json';
import type { SyncedRecord } from '../../codec/syncedRows';
import type { TableName } from '../../TABLE';
import type { UploadResult } from '../appData/chunkify';
import type { SyncPass } from '../SyncPass';

/** Fails when the service lacks records that it may well take the next time. */
export function noteResult(pass: SyncPass, { succeeded, failed, poisonItems }: UploadResult<unknown>): void {
  if (succeeded > 0) pass.hasUploaded = true;
  const missing = failed - poisonItems.length;
  if (missing > 0) throw new Error(`${missing} records did not arrive`);
}

/**
 * Uploads rows of a table and marks them as synced, all or none. What the service refuses stays as it is, and after
 * three refusals it is not sent again. `isDone` tells which rows have nothing left on the phone.
 */
export async function uploadRows<Item extends SyncedRecord>(
  pass: SyncPass,
  table: TableName,
  items: readonly Item[],
  send: (records: readonly object[]) => Promise<UploadResult<object>>,
  isDone: (item: Item) => boolean = () => true,
): Promise<void> {
  const { baseStore } = pass.stores;
  const result = await pass.wait(send(items.map((item) => toRecord(item.toServerJSON()))));
  const refused = new Set(result.poisonItems.map((record) => String(toRecord(record)._id)));
  await pass.wait(baseStore.incrementSyncFailCount(table, [...refused]));
  noteResult(pass, result);
  const uploaded = items.filter((item) => !refused.has(item.uuid) && isDone(item));
  await baseStore.bulkMarkAsSynced(
    table,
    uploaded.map(({ uuid, locallyUpdatedAt }) => ({ uuid, locallyUpdatedAtUnix: toUnix(locallyUpdatedAt) })),
  );
}
