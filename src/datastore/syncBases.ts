import type { Database, SqlConnection, SqlRow } from '@/platform/database.types';
import { toRecord } from '@/platform/json';
import { isInList } from './codec/isInList';
import { QCTable } from './qcTables/QCTable';
import { TABLE } from './TABLE';

const syncedTables = [
  TABLE.SCANS,
  TABLE.PALETTES,
  TABLE.PALETTE_ITEMS,
  TABLE.INSPECTION_RESULTS,
  ...Object.values(QCTable),
];

const isRowOf = (table: string, uuid: string) => `tableName = '${table}' AND uuid = ${uuid}`;

/** They live as long as the connection, so that the file itself needs no migration for them. */
async function createTriggers({ run }: SqlConnection, table: string): Promise<void> {
  const { rows } = await run('SELECT name FROM pragma_table_info(?)', [table]);
  if (rows.length === 0) return;
  const copy = rows.map(({ name }) => `'${name}', old.${name}`).join(', ');
  const trigger = (name: string, event: string, work: string) =>
    run(`CREATE TEMP TRIGGER IF NOT EXISTS ${table}_${name} AFTER ${event} BEGIN ${work}; END`);
  const forget = `DELETE FROM SyncBases WHERE ${isRowOf(table, 'old.uuid')}`;
  const keep = `INSERT INTO SyncBases (tableName, uuid, row) VALUES ('${table}', old.uuid, json_object(${copy}))`;
  const changes = `UPDATE OF isSynced ON ${table} WHEN`;
  await trigger('changed', `${changes} old.isSynced = 1 AND new.isSynced = 0`, `${forget}; ${keep}`);
  await trigger('synced', `${changes} old.isSynced = 0 AND new.isSynced = 1`, forget);
  await trigger('removed', `DELETE ON ${table}`, forget);
}

/**
 * From now on each row that waits for the sync is remembered as it was when phone and cloud last agreed on it. A row that
 * is replaced, rather than updated, has nothing to be remembered.
 */
export const keepSyncBases = (db: Database): Promise<void> =>
  db.transaction(async (connection) => {
    await connection.run(
      'CREATE TABLE IF NOT EXISTS SyncBases (tableName TEXT, uuid TEXT, row TEXT, PRIMARY KEY (tableName, uuid))',
    );
    for (const table of syncedTables) await createTriggers(connection, table);
  });

export async function readSyncBases(
  { run }: SqlConnection,
  table: string,
  uuids: readonly string[],
): Promise<Map<string, SqlRow>> {
  const sql = `SELECT uuid, row FROM SyncBases WHERE tableName = ? AND uuid ${isInList}`;
  const { rows } = await run(sql, [table, JSON.stringify(uuids)]);
  return new Map(rows.map(({ uuid, row }) => [String(uuid), toRecord(JSON.parse(String(row))) as SqlRow]));
}

/** For rows that wait on, though phone and cloud have agreed on another version meanwhile. */
export async function writeSyncBase({ run }: SqlConnection, table: string, row: SqlRow): Promise<void> {
  const sql = 'INSERT OR REPLACE INTO SyncBases (tableName, uuid, row) VALUES (?, ?, ?)';
  await run(sql, [table, row.uuid, JSON.stringify(row)]);
}
