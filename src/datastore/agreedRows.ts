import type { Database, SqlConnection, SqlRow, SqlValue } from '@/platform/database.types';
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

/**
 * `agreed`: the row when phone and cloud last had the same. `sent`: as it has gone up since, without having come down
 * again; `sentAt`: the time of its latest change then. `isReclaimed`: it has gone up again, as another phone's version
 * came down instead.
 */
const createTable = `CREATE TABLE IF NOT EXISTS AgreedRows (
  tableName TEXT,
  uuid TEXT,
  agreed TEXT,
  sent TEXT,
  sentAt INTEGER,
  isReclaimed INTEGER,
  PRIMARY KEY (tableName, uuid)
)`;

/** They live as long as the connection, so that the file itself needs no migration for them. */
async function createTriggers({ run }: SqlConnection, table: string): Promise<void> {
  const { rows } = await run('SELECT name FROM pragma_table_info(?)', [table]);
  if (rows.length === 0) return;
  const names = rows.map(({ name }) => String(name));
  const oldRow = `json_object(${names.map((name) => `'${name}', old.${name}`).join(', ')})`;
  const time = names.find((name) => name.startsWith('locallyUpdatedAt'));
  const isOfRow = `tableName = '${table}' AND uuid = old.uuid`;
  const trigger = (name: string, event: string, ...work: string[]) =>
    run(`CREATE TEMP TRIGGER IF NOT EXISTS ${table}_${name} AFTER ${event} BEGIN ${work.join('; ')}; END`);
  await trigger(
    'changed',
    `UPDATE OF isSynced ON ${table} WHEN old.isSynced = 1 AND new.isSynced = 0`,
    `UPDATE AgreedRows SET sent = ${oldRow} WHERE ${isOfRow}`,
    `INSERT INTO AgreedRows (tableName, uuid, agreed) SELECT '${table}', old.uuid, ${oldRow}
      WHERE NOT EXISTS (SELECT 1 FROM AgreedRows WHERE ${isOfRow})`,
  );
  await trigger(
    'synced',
    `UPDATE OF isSynced ON ${table} WHEN old.isSynced = 0 AND new.isSynced = 1`,
    `UPDATE AgreedRows SET sent = NULL, sentAt = new.${time} WHERE ${isOfRow}`,
  );
  await trigger('removed', `DELETE ON ${table}`, `DELETE FROM AgreedRows WHERE ${isOfRow}`);
}

/**
 * From now on each row that the user changes is remembered as it was when phone and cloud last had the same, until the
 * change has come back from the cloud. A row that is replaced, rather than updated, has nothing to be remembered.
 */
export const rememberAgreed = (db: Database): Promise<void> =>
  db.transaction(async (connection) => {
    await connection.run(createTable);
    for (const table of syncedTables) await createTriggers(connection, table);
  });

export interface AgreedRow {
  agreed: SqlRow;
  sent?: SqlRow;
}

const parseRow = (text: SqlValue) => toRecord(JSON.parse(String(text))) as SqlRow;

export async function readAgreed(
  { run }: SqlConnection,
  table: string,
  uuids: readonly string[],
): Promise<Map<string, AgreedRow>> {
  const sql = `SELECT uuid, agreed, sent FROM AgreedRows WHERE tableName = ? AND uuid ${isInList}`;
  const { rows } = await run(sql, [table, JSON.stringify(uuids)]);
  return new Map(
    rows.map(({ uuid, agreed, sent }) => [
      String(uuid),
      { agreed: parseRow(agreed), ...(sent && { sent: parseRow(sent) }) },
    ]),
  );
}

/** For a row that waits on, though it has got the cloud's version meanwhile. */
export async function writeAgreed({ run }: SqlConnection, table: string, row: SqlRow): Promise<void> {
  await run(
    `INSERT INTO AgreedRows (tableName, uuid, agreed) VALUES (?, ?, ?)
      ON CONFLICT DO UPDATE SET agreed = excluded.agreed, sent = NULL`,
    [table, row.uuid, JSON.stringify(row)],
  );
}

/** For a row that waits on, as it was changed while it went up. */
export async function writeSent({ run }: SqlConnection, table: string, row: SqlRow): Promise<void> {
  await run(
    `INSERT INTO AgreedRows (tableName, uuid, agreed) VALUES (?1, ?2, ?3) ON CONFLICT DO UPDATE SET sent = ?3`,
    [table, row.uuid, JSON.stringify(row)],
  );
}

export const forgetAgreed = ({ run }: SqlConnection, table: string, uuids: readonly string[]) =>
  run(`DELETE FROM AgreedRows WHERE tableName = ? AND uuid ${isInList}`, [table, JSON.stringify(uuids)]);

/**
 * To be called before downloaded rows are stored, in the same transaction. Two phones that upload a record at the same
 * moment don't see each other's: whoever finds another version than went up from here has the own one go up again, which
 * merges both. `timeColumn` tells versions apart.
 */
export async function reclaimOvertaken(
  { run }: SqlConnection,
  table: string,
  downloaded: readonly SqlRow[],
  timeColumn: string,
): Promise<void> {
  const times = new Map(downloaded.map((row) => [row.uuid, row[timeColumn]]));
  const found = await run(
    `SELECT uuid, sentAt, isReclaimed FROM AgreedRows
      WHERE tableName = ? AND uuid ${isInList}
        AND EXISTS (SELECT 1 FROM ${table} t WHERE t.uuid = AgreedRows.uuid AND isSynced = 1)`,
    [table, JSON.stringify([...times.keys()])],
  ).catch(() => undefined); // Not each database remembers anything.
  const rows = found?.rows ?? [];
  if (rows.length === 0) return;
  const isOvertaken = ({ uuid, sentAt, isReclaimed }: SqlRow) => times.get(uuid) !== sentAt && !isReclaimed;
  const idsOf = (found: readonly SqlRow[]) => found.map(({ uuid }) => String(uuid));
  const overtaken = idsOf(rows.filter(isOvertaken));
  await forgetAgreed({ run }, table, idsOf(rows.filter((row) => !isOvertaken(row))));
  if (overtaken.length === 0) return;
  const ids = JSON.stringify(overtaken);
  await run(`UPDATE ${table} SET isSynced = 0 WHERE uuid ${isInList}`, [ids]);
  await run(`UPDATE AgreedRows SET sent = NULL, isReclaimed = 1 WHERE tableName = ? AND uuid ${isInList}`, [
    table,
    ids,
  ]);
}
