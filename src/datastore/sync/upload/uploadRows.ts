import { toUnix } from '@/i18n/dates';
import { toRecord } from '@/platform/json';
import type { StoredRecord, SyncedStore } from '../../SyncedStore';
import type { NoteTaken, UploadResult } from '../appData/chunkify';
import { findBy, type SearchCopies } from '../merge/fetchCopies';
import { mergeCopies } from '../merge/mergeCopies';
import { noteSent } from '../merge/noteSent';
import type { SyncPass } from '../SyncPass';

/** Fails when the service lacks records that it may well take the next time. */
export function noteResult(pass: SyncPass, { succeeded, failed, poisonItems }: UploadResult<unknown>): void {
  if (succeeded > 0) pass.hasUploaded = true;
  const missing = failed - poisonItems.length;
  if (missing > 0) throw new Error(`${missing} records did not arrive`);
}

const idOf = (record: object) => String(toRecord(record)._id);

interface Upload<Item> {
  /** Finds what the cloud has of the same records. */
  search: SearchCopies;
  send: (records: readonly object[], noteTaken: NoteTaken<object>) => Promise<UploadResult<object>>;
  /** Whether a record has nothing left on the phone. */
  isDone?: (item: Item) => boolean;
}

/**
 * Uploads records of a store, with what others have changed in them, and marks at once what the service has taken. What
 * it refuses stays as it is, and after three refusals it is not sent again.
 */
export async function uploadRows<Item extends StoredRecord>(
  pass: SyncPass,
  store: SyncedStore<Item>,
  unsynced: readonly Item[],
  { search, send, isDone = () => true }: Upload<Item>,
): Promise<void> {
  const { cloudTable } = store;
  const items = await mergeCopies(pass, cloudTable, unsynced, findBy(pass, search), store.getUnsynced);
  const itemOf = new Map(items.map((item) => [item.uuid, item]));
  const markTaken = async (records: readonly object[]) => {
    const taken = records.flatMap((record) => itemOf.get(idOf(record)) ?? []);
    const rows = taken.filter(isDone).map(({ uuid, locallyUpdatedAt }) => ({
      uuid,
      locallyUpdatedAtUnix: toUnix(locallyUpdatedAt),
    }));
    await pass.wait(store.bulkMarkAsSynced(store.table, rows));
    await pass.wait(noteSent(pass, cloudTable, taken));
  };
  const records = items.map((item) => toRecord(item.toServerJSON()));
  const result = await pass.wait(send(records, markTaken));
  await pass.wait(store.incrementSyncFailCount(store.table, result.poisonItems.map(idOf)));
  noteResult(pass, result);
}
