import { toUnix } from '@/datastore/codec/recordTimes';
import { toRecord } from '@/lib/json';
import type { StoredRecord, SyncedStore } from '../../stores/SyncedStore';
import type { UploadResult, UploadSteps } from '../appData/chunkify';
import { findBy, type SearchCopies } from '../merge/fetchCopies';
import type { SyncPass } from '../SyncPass';
import { recordsOnTheirWay } from './recordsOnTheirWay';

/** Fails when the service lacks records that it may well take the next time. */
export function noteResult(pass: SyncPass, { succeeded, failed, poisonItems }: UploadResult<unknown>): void {
  if (succeeded > 0) pass.hasUploaded = true;
  const missing = failed - poisonItems.length;
  if (missing > 0) throw new Error(`${missing} records did not arrive`);
}

const idOf = (record: object) => String(toRecord(record)._id);

interface Upload {
  /** Finds what the cloud has of the same records. */
  search: SearchCopies;
  send: (records: readonly object[], steps: UploadSteps<object>) => Promise<UploadResult<object>>;
}

/**
 * Uploads records of a store, with what others have changed in them, and marks at once what the service has taken. What
 * it refuses stays as it is, and after three refusals it is not sent again.
 */
export async function uploadRows<Item extends StoredRecord>(
  pass: SyncPass,
  store: SyncedStore<Item>,
  unsynced: readonly Item[],
  { search, send }: Upload,
): Promise<void> {
  const itemOf = new Map(unsynced.map((item) => [item.uuid, item]));
  const itemsOf = (records: readonly object[]) => records.flatMap((record) => itemOf.get(idOf(record)) ?? []);
  const toRecords = (items: readonly Item[]) => items.map((item) => toRecord(item.toServerJSON()));
  const { ask, prepare, noteTaken } = recordsOnTheirWay(pass, {
    table: store.cloudTable,
    find: findBy(pass, search),
    read: store.getUnsynced,
    markAsSynced: (items) =>
      store.bulkMarkAsSynced(
        store.table,
        items.map(({ uuid, locallyUpdatedAt }) => ({ uuid, locallyUpdatedAtUnix: toUnix(locallyUpdatedAt) })),
      ),
  });
  const steps: UploadSteps<object> = {
    ask,
    async prepare(records) {
      const waiting = await prepare(itemsOf(records));
      for (const item of waiting) itemOf.set(item.uuid, item);
      return toRecords(waiting);
    },
    noteTaken: (records) => noteTaken(itemsOf(records)),
  };
  const result = await pass.wait(send(toRecords(unsynced), steps));
  await pass.wait(store.incrementSyncFailCount(store.table, result.poisonItems.map(idOf)));
  noteResult(pass, result);
}
