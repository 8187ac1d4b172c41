import { toUnix } from '@/i18n/dates';
import { toRecord } from '@/platform/json';
import type { SyncedRecord } from '../../codec/syncedRows';
import type { TableName } from '../../TABLE';
import type { NoteTaken, UploadResult } from '../appData/chunkify';
import type { SyncPass } from '../SyncPass';

/** Fails when the service lacks records that it may well take the next time. */
export function noteResult(pass: SyncPass, { succeeded, failed, poisonItems }: UploadResult<unknown>): void {
  if (succeeded > 0) pass.hasUploaded = true;
  const missing = failed - poisonItems.length;
  if (missing > 0) throw new Error(`${missing} records did not arrive`);
}

const idOf = (record: object) => String(toRecord(record)._id);

/**
 * Uploads rows of a table and marks at once what the service has taken. What it refuses stays as it is, and after three
 * refusals it is not sent again. `isDone` tells which rows have nothing left on the phone.
 */
export async function uploadRows<Item extends SyncedRecord>(
  pass: SyncPass,
  table: TableName,
  items: readonly Item[],
  send: (records: readonly object[], noteTaken: NoteTaken<object>) => Promise<UploadResult<object>>,
  isDone: (item: Item) => boolean = () => true,
): Promise<void> {
  const { baseStore } = pass.stores;
  const doneItems = new Map(items.filter(isDone).map((item) => [item.uuid, item]));
  const markTaken = (records: readonly object[]) => {
    const taken = records.flatMap((record) => doneItems.get(idOf(record)) ?? []);
    const rows = taken.map(({ uuid, locallyUpdatedAt }) => ({
      uuid,
      locallyUpdatedAtUnix: toUnix(locallyUpdatedAt),
    }));
    return pass.wait(baseStore.bulkMarkAsSynced(table, rows));
  };
  const records = items.map((item) => toRecord(item.toServerJSON()));
  const result = await pass.wait(send(records, markTaken));
  await pass.wait(baseStore.incrementSyncFailCount(table, result.poisonItems.map(idOf)));
  noteResult(pass, result);
}
