import type { SqlConnection } from '@/platform/database/types';
import { host } from '@/platform/host';
import { attempt } from './attempt';

/** The phone's own SQLite has had the module since then. */
export const platformSupportsFullTextSearch = (): boolean =>
  host.os !== 'android' || Number(host.osVersion) >= 12;

const insertNewValues =
  'INSERT INTO PaletteSearch (rowid, uuid, name, notes) VALUES (new.rowid, new.uuid, new.name, new.notes)';
const deleteOldValues = 'DELETE FROM PaletteSearch WHERE rowid = old.rowid';

const statements = [
  'CREATE VIRTUAL TABLE PaletteSearch USING fts4 (uuid, name, notes)',
  `CREATE TRIGGER palette_search_ai AFTER INSERT ON Palettes BEGIN ${insertNewValues}; END`,
  `CREATE TRIGGER palette_search_ad AFTER DELETE ON Palettes BEGIN ${deleteOldValues}; END`,
  `CREATE TRIGGER palette_search_au AFTER UPDATE ON Palettes BEGIN ${deleteOldValues}; ${insertNewValues}; END`,
];

/** Browsers' builds lack it, and would report a table that can't be made as a fault. */
async function hasModule({ run }: SqlConnection): Promise<boolean> {
  const { rows } = await run("SELECT name FROM pragma_module_list WHERE name = 'fts4'");
  return rows.length > 0;
}

/** An empty index of the folders' texts that triggers keep in step. Answers whether it was made. */
export async function createPaletteSearchTable(transaction: SqlConnection): Promise<boolean> {
  if (!platformSupportsFullTextSearch() || !(await hasModule(transaction))) return false;
  return attempt(transaction, async ({ run }) => {
    for (const statement of statements) await run(statement);
  });
}
