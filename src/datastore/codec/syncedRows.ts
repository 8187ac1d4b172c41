import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import type { SqlRow } from '@/platform/database/types';
import { fromUnix, toUnix } from './recordTimes';

/** A record that the cloud keeps too. */
export interface SyncedRecord {
  uuid: string;
  locallyCreatedAt: string;
  locallyUpdatedAt: string;
  updatedAt?: string;
  isSynced: boolean;
  isDeleted: boolean;
  syncFailCount?: number;
  toServerJSON(): unknown;
}

/** The columns that all tables of synced records have. Times lose their milliseconds. */
export const genInsertParams = (record: SyncedRecord) => ({
  uuid: record.uuid,
  locallyUpdatedAtUnix: toUnix(record.locallyUpdatedAt),
  locallyCreatedAtUnix: toUnix(record.locallyCreatedAt),
  isSynced: Number(record.isSynced),
  isDeleted: Number(record.isDeleted),
  syncFailCount: record.syncFailCount ?? 0,
  json: JSON.stringify({ ...toRecord(record.toServerJSON()), updatedAt: record.updatedAt }),
});

export const genPropsFromDBRow = (row: SqlRow) => ({
  uuid: toText(row.uuid),
  isSynced: Boolean(row.isSynced),
  isDeleted: Boolean(row.isDeleted),
  syncFailCount: toNumber(row.syncFailCount) ?? 0,
  locallyUpdatedAt: fromUnix(toNumber(row.locallyUpdatedAtUnix) ?? 0),
  locallyCreatedAt: fromUnix(toNumber(row.locallyCreatedAtUnix) ?? 0),
});

/** The stored JSON of a record, corrected by the row's own columns. Fails when the JSON can't be read. */
export const recordOfRow = (row: SqlRow): JsonRecord => ({
  ...toRecord(JSON.parse(String(row.json))),
  ...genPropsFromDBRow(row),
});
