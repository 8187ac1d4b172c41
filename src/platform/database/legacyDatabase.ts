import { files } from '../files';
import { host } from '../host';
import type { LegacyData } from '../host/types';
import { joinPath, parentFolder } from '../storage/plainPath';
import { database } from './index';
import type { Database, SqlValue } from './types';

/** Android keeps databases in a folder beside the one for files. */
const folder = joinPath(parentFolder(files.documents), 'databases');

const tables = ['palettes', 'palette_items', 'chroma_readings'] as const satisfies (keyof LegacyData)[];

async function replaceTable(legacy: Database, table: string, rows: Record<string, unknown>[]): Promise<void> {
  const columns = [...new Set(rows.flatMap((row) => Object.keys(row)))];
  const places = columns.map(() => '?').join(', ');
  await legacy.run(`DROP TABLE IF EXISTS ${table}`);
  await legacy.run(`CREATE TABLE ${table} (${columns.map((name) => `"${name}"`).join(', ')})`);
  for (const row of rows) {
    const values = columns.map((name) => (row[name] ?? null) as SqlValue);
    await legacy.run(`INSERT INTO ${table} VALUES (${places})`, values);
  }
}

/**
 * What an earlier generation of the app left on an android phone, with the rows that the host's start settings put
 * there. A file without tables when there was none.
 */
export async function openLegacyDatabase(): Promise<Database> {
  const legacy = await database.openPath(joinPath(folder, 'color_zephor.db'));
  for (const table of tables) {
    const rows = host.legacy?.[table] ?? [];
    if (rows.length > 0) await replaceTable(legacy, table, rows);
  }
  return legacy;
}
