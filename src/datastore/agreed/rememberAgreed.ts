import type { Database, SqlConnection } from '@/platform/database/types';
import { QCTable } from '../qcTables/QCTable';
import { recordTables } from '../stores/TABLE';

const syncedTables = [...recordTables, ...Object.values(QCTable)];

/** One `AgreedRow` each. Older files have a further column, which is no longer read. */
const createTable = `CREATE TABLE IF NOT EXISTS AgreedRows (
  tableName TEXT,
  uuid TEXT,
  agreed TEXT,
  sent TEXT,
  sentAt INTEGER,
  PRIMARY KEY (tableName, uuid)
)`;

/** They live as long as the connection, so that the file itself needs no migration for them. */
async function createTriggers({ run }: SqlConnection, table: string): Promise<void> {
  const { rows } = await run('SELECT name FROM pragma_table_info(?)', [table]);
  if (rows.length === 0) return;
  const names = rows.map(({ name }) => String(name));
  const oldRow = `json_object(${names.map((name) => `'${name}', old.${name}`).join(', ')})`;
  const isOfRow = `tableName = '${table}' AND uuid = old.uuid`;
  const trigger = (name: string, event: string, ...work: string[]) =>
    run(`CREATE TEMP TRIGGER IF NOT EXISTS ${table}_${name} AFTER ${event} BEGIN ${work.join('; ')}; END`);
  await trigger(
    'changed',
    `UPDATE OF isSynced ON ${table} WHEN old.isSynced = 1 AND new.isSynced = 0`,
    // Older versions of the app left such rows behind for what had gone up.
    `DELETE FROM AgreedRows WHERE ${isOfRow} AND sent IS NULL`,
    `INSERT INTO AgreedRows (tableName, uuid, agreed) SELECT '${table}', old.uuid, ${oldRow}
      WHERE NOT EXISTS (SELECT 1 FROM AgreedRows WHERE ${isOfRow})`,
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
