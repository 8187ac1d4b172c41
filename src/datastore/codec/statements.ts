import type { SqlRow, SqlValue } from '@/platform/database/types';
import { unixNow } from './recordTimes';

/** Names of tables and columns come from the program alone; every other value is bound. */
export type Statement = [sql: string, values: SqlValue[]];

const placeholders = (count: number) => `(${Array(count).fill('?').join(', ')})`;

/** All rows get the columns of the first. */
function insertRows(verb: string, table: string, rows: readonly SqlRow[]): Statement {
  const columns = Object.keys(rows[0]);
  const groups = rows.map(() => placeholders(columns.length)).join(', ');
  return [
    `${verb} INTO ${table} (${columns.join(', ')}) VALUES ${groups}`,
    rows.flatMap((row) => columns.map((column) => row[column] ?? null)),
  ];
}

export const prepInsertStatement = (table: string, row: SqlRow): Statement =>
  insertRows('INSERT', table, [row]);

export const prepInsertOrReplaceStatement = (table: string, row: SqlRow): Statement =>
  insertRows('INSERT OR REPLACE', table, [row]);

export const prepBulkInsertStatement = (table: string, rows: readonly SqlRow[]): Statement =>
  insertRows('INSERT', table, rows);

export const prepBulkInsertOrReplaceStatement = (table: string, rows: readonly SqlRow[]): Statement =>
  insertRows('INSERT OR REPLACE', table, rows);

/** The columns by which a table knows its rows, and whether the cloud has them. */
export interface SyncColumns {
  key: string;
  isSynced: string;
}

const appDataColumns: SyncColumns = { key: 'uuid', isSynced: 'isSynced' };

function upsertRows(
  table: string,
  rows: readonly SqlRow[],
  key = appDataColumns.key,
  condition = '',
): Statement {
  const [insert, values] = insertRows('INSERT', table, rows);
  const changes = Object.keys(rows[0])
    .filter((column) => column !== key)
    .map((column) => `${column} = excluded.${column}`);
  return [`${insert} ON CONFLICT(${key}) DO UPDATE SET ${changes.join(', ')} ${condition}`, values];
}

/** The row keeps its place among those of the same second, and its entry in the text search. */
export const prepUpsertStatement = (table: string, row: SqlRow, key?: string): Statement =>
  upsertRows(table, [row], key);

/** Leaves rows alone that hold a change which the cloud doesn't have yet. */
export const prepBulkUpsertPreservingUnsyncedStatement = (
  table: string,
  rows: readonly SqlRow[],
  { key, isSynced } = appDataColumns,
): Statement => upsertRows(table, rows, key, `WHERE ${table}.${isSynced} != 0`);

/** For tables with a `locallyUpdatedAt`: a row that was edited since stays unsynced. */
export function prepMarkRowsSyncedIfUnchangedStatement(
  table: string,
  entries: readonly { uuid: string; locallyUpdatedAt: SqlValue }[],
): Statement {
  const unchanged = entries.map(({ uuid, locallyUpdatedAt }) => ({ uuid, locallyUpdatedAt }));
  return [
    `UPDATE ${table} SET isSynced = 1 WHERE isSynced = 0 AND (uuid, locallyUpdatedAt) IN
      (SELECT value ->> 'uuid', value ->> 'locallyUpdatedAt' FROM json_each(?))`,
    [JSON.stringify(unchanged)],
  ];
}

/** Writes the given columns of one row. */
export const prepUpdateStatement = (table: string, uuid: string, changes: SqlRow): Statement => [
  `UPDATE ${table} SET ${Object.keys(changes)
    .map((column) => `${column} = ?`)
    .join(', ')} WHERE uuid = ?`,
  [...Object.values(changes), uuid],
];

/** Rows that are deleted already keep their times. */
export const prepSoftDeleteStatement = (
  table: string,
  condition = 'TRUE',
  values: readonly SqlValue[] = [],
): Statement => [
  `UPDATE ${table} SET isDeleted = 1, isSynced = 0, syncFailCount = 0, locallyUpdatedAtUnix = ?
    WHERE isDeleted = 0 AND ${condition}`,
  [unixNow(), ...values],
];
