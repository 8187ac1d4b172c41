/*
 * Builds a writer for one table: each call turns its items into rows, batch by batch, and runs one
 * statement per batch inside a single transaction.
 */
import { batchesOf } from '@/lib/batchesOf';
import type { Database, SqlRow } from '@/platform/database/types';
import { prepBulkInsertOrReplaceStatement, prepBulkUpsertPreservingUnsyncedStatement } from './statements';

/** Makes a writer that stores either all records of a call or none, many rows per statement. */
export function bulkInsertOrReplaceCreator<Item>(
  db: Database | null,
  table: string,
  toRow: (item: Item) => SqlRow,
  chunkSize = 50,
  { preserveUnsynced = false }: { preserveUnsynced?: boolean } = {},
): (items: readonly Item[]) => Promise<void> {
  // With `preserveUnsynced`, a stored row whose `isSynced` is 0 keeps its content.
  const prepare = preserveUnsynced
    ? prepBulkUpsertPreservingUnsyncedStatement
    : prepBulkInsertOrReplaceStatement;
  return async (items) => {
    if (items.length === 0) return;
    await db?.transaction(async (connection) => {
      // With the default size, 120 items make statements of 50, 50 and 20 rows.
      for (const chunk of batchesOf(items, chunkSize)) {
        await connection.run(...prepare(table, chunk.map(toRow)));
      }
    });
  };
}
