import type { SqlRow } from '@/platform/database/types';
import type { QCBaseModel } from '../records/QCBaseModel';
import type { QCAccess, QCTableName } from './QCAccess';
import { writeLocal } from './writeRecords';

/** Stores a whole record as changed by the user. Answers it as it is stored now, or nothing when that failed. */
export async function saveRecord<Item extends QCBaseModel>(
  { db }: QCAccess,
  table: QCTableName,
  record: Item,
  toRow: (record: Item) => SqlRow,
): Promise<Item | undefined> {
  const saved = record.with({});
  saved.isSynced = 0;
  saved.touch();
  try {
    if (!db) return undefined;
    await writeLocal(db, table, [toRow(saved)]);
    return saved;
  } catch {
    return undefined;
  }
}
