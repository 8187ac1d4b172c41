import type { Database, SqlRow } from '@/platform/database/types';
import { isInList } from './codec/isInList';
import { prepBulkInsertStatement } from './codec/statements';
import { dataStoreEventEmitter } from './events';
import { TABLE } from './stores/TABLE';

const pageSize = 50;

/** Folders before their colours. An empty one is what the app offers to everybody. */
const copied = [
  [TABLE.SCANS, 'TRUE'],
  [TABLE.INSPECTION_RESULTS, 'TRUE'],
  [TABLE.PALETTES, 'uuid IN (SELECT paletteID FROM PaletteItems WHERE isDeleted = 0)'],
  [TABLE.PALETTE_ITEMS, 'TRUE'],
] as const;

async function insertMissing(to: Database, table: string, rows: readonly SqlRow[]): Promise<void> {
  const uuids = JSON.stringify(rows.map(({ uuid }) => uuid));
  await to.transaction(async (connection) => {
    const known = await connection.run(`SELECT uuid FROM ${table} WHERE uuid ${isInList}`, [uuids]);
    const knownIds = new Set(known.rows.map(({ uuid }) => uuid));
    const missing = rows.filter(({ uuid }) => !knownIds.has(uuid));
    if (missing.length > 0) await connection.run(...prepBulkInsertStatement(table, missing));
  });
}

/**
 * Puts what one account has saved into another's database, from where it is uploaded. Can be repeated after an
 * interruption: what is there already stays as it is.
 */
export async function copyRecords(from: Database, to: Database): Promise<void> {
  for (const [table, condition] of copied) {
    const page = `SELECT * FROM ${table} WHERE isDeleted = 0 AND ${condition} ORDER BY uuid LIMIT ? OFFSET ?`;
    for (let done = 0; ; done += pageSize) {
      const { rows } = await from.run(page, [pageSize, done]);
      if (rows.length === 0) break;
      const waiting = rows.map((row) => ({ ...row, isSynced: 0, syncFailCount: 0 }));
      await insertMissing(to, table, waiting);
    }
  }
  dataStoreEventEmitter.emit('scans_updated', 'local');
  dataStoreEventEmitter.emit('inspections_updated', 'local');
  dataStoreEventEmitter.emit('palette_added_or_removed', 'local');
  dataStoreEventEmitter.emit('palette_item_added_or_removed');
}
