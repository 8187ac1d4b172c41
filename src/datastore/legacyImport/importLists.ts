import { currentSession } from '@/account/currentSession';
import type { JsonRecord } from '@/lib/json';
import { writeAgreed } from '../agreed/agreedRows';
import { genInsertParams } from '../codec/syncedRows';
import type { DataStore } from '../DataStore';
import { markAsChanged } from '../markAsChanged';
import type { StoredRecord, SyncedStore } from '../stores/SyncedStore';

/** Taken once, as another account brings other stores. */
export type ImportStores = Pick<
  typeof DataStore,
  'paletteStore' | 'paletteItemStore' | 'scanStore' | 'inspectionStore'
>;

type Store<Item extends StoredRecord> = Pick<
  SyncedStore<Item>,
  'isStored' | 'dbToWrite' | 'table' | 'cloudTable'
> & { insert(item: Item): Promise<void> };

type List = (fail: (error: unknown) => void) => Promise<void>;

/** Nothing for a record that is damaged or can't be shown: the next import would find it no better. */
function build<Item extends StoredRecord>(row: JsonRecord, read: (row: JsonRecord) => Item | undefined) {
  try {
    const item = read(row);
    // Some values are looked at only when the record is written.
    if (item) genInsertParams(item);
    return item;
  } catch {
    return undefined;
  }
}

/**
 * Another phone can have brought the same record to the cloud long ago, and whatever was done to it since then holds. So
 * it counts as what phone and cloud last had in common.
 */
async function insertAsAgreed<Item extends StoredRecord>(store: Store<Item>, item: Item): Promise<void> {
  await store.insert(item);
  await writeAgreed(store.dbToWrite, store.table, store.cloudTable.toRow(item));
}

/** What the account's database has already stays as it is, deleted records too. */
export function listOf<Item extends StoredRecord>(
  fetch: () => Promise<JsonRecord[]>,
  read: (row: JsonRecord) => Item | undefined,
  store: Store<Item>,
): List {
  const session = currentSession();
  return async (fail) => {
    if (!session.isCurrent()) return;
    for (const row of await fetch()) {
      const item = build(row, read);
      const isMissing = item && !(await store.isStored(item.uuid));
      if (!session.isCurrent()) return;
      if (!isMissing) continue;
      markAsChanged(item);
      await insertAsAgreed(store, item).catch(fail);
    }
  };
}

/** Takes over what it can. Fails afterwards when a list couldn't be read or a record not be written. */
export async function importLists(lists: readonly List[]): Promise<void> {
  const failures: unknown[] = [];
  const fail = (error: unknown) => void failures.push(error);
  for (const importList of lists) await importList(fail).catch(fail);
  if (failures.length > 0) throw failures[0];
}
