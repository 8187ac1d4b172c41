import { toNumber } from '@/lib/json';
import type { SqlConnection } from '@/platform/database/types';

/** Every file that the app has filled has it. */
export async function hasVersionTable(connection: SqlConnection): Promise<boolean> {
  const { rows } = await connection.run(
    "SELECT 1 FROM sqlite_master WHERE type = 'table' AND name = 'Version' COLLATE NOCASE",
  );
  return rows.length > 0;
}

/** The version of the schema that a file has; nothing for a new file. Any other trouble with reading it is a failure. */
export async function readVersion(connection: SqlConnection): Promise<number | undefined> {
  if (!(await hasVersionTable(connection))) return undefined;
  const { rows } = await connection.run('SELECT versionNum FROM Version WHERE id = 1');
  if (rows.length === 0) return undefined;
  const version = toNumber(rows[0].versionNum);
  if (version === undefined) throw new Error('The schema version is no number');
  return version;
}

/** Belongs into the transaction that made the change. */
export async function writeVersion(transaction: SqlConnection, version: number): Promise<void> {
  await transaction.run('DELETE FROM Version');
  await transaction.run('INSERT INTO Version (id, versionNum) VALUES (1, ?)', [version]);
}
