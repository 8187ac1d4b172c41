import { writeSent } from '../../agreed/agreedRows';
import { isInList } from '../../codec/isInList';
import type { SyncPass } from '../SyncPass';
import type { CloudTable, SharedRecord } from './CloudTable';

/**
 * To be called when the cloud has taken records, once they are marked. Those that were changed while they went up wait
 * on: what went up is what the change began with.
 */
export async function noteSent<Item extends SharedRecord>(
  pass: SyncPass,
  table: CloudTable<Item>,
  items: readonly Item[],
): Promise<void> {
  const sql = `SELECT uuid FROM ${table.name} WHERE isSynced = 0 AND uuid ${isInList}`;
  await pass.stores.baseStore.db?.transaction(async (connection) => {
    const { rows } = await connection.run(sql, [JSON.stringify(items.map(({ uuid }) => uuid))]);
    const changed = new Set(rows.map(({ uuid }) => uuid));
    for (const item of items.filter(({ uuid }) => changed.has(uuid))) {
      await writeSent(connection, table.name, table.toRow(item));
    }
  });
}
