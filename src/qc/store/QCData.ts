import { DataStore } from '@/datastore/DataStore';
import type { Database } from '@/platform/database/types';
import { createQCStore, type QCStore } from './QCStore';

const stores = new WeakMap<Database, QCStore>();
const storeWithoutData = createQCStore(null);

/** The quality-control records of a database. */
export function qcStoreOf(db: Database | null): QCStore {
  if (!db) return storeWithoutData;
  const store = stores.get(db) ?? createQCStore(db);
  stores.set(db, store);
  return store;
}

/** The signed-in account's quality control. Read its store anew at each use: another account brings another. */
export const QCData = {
  get qcStore(): QCStore {
    return qcStoreOf(DataStore.baseStore.db);
  },
};
