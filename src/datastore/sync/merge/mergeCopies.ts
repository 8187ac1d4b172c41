import type { SqlRow } from '@/platform/database.types';
import { toText } from '@/platform/json';
import { type AgreedRow, readAgreed, writeAgreed } from '../../agreed/agreedRows';
import { isInList } from '../../codec/isInList';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';
import type { CloudTable, SharedRecord } from './CloudTable';
import { type FindCopies, fetchCopies } from './fetchCopies';

/** In whole seconds, as some rows hold no more. */
const changedAt = ({ locallyUpdatedAt }: { locallyUpdatedAt?: unknown }) =>
  Math.floor((Date.parse(toText(locallyUpdatedAt) ?? '') || 0) / 1000);

function mergeCopy<Item extends SharedRecord>(
  table: CloudTable<Item>,
  copy: CloudDocument,
  ownRow: SqlRow,
  known?: AgreedRow,
): SqlRow {
  const own = table.toDocument(table.fromRow(ownRow));
  const theirs = table.toDocument(table.fromDocument(copy));
  const [base, sent] = [known?.agreed, known?.sent].map((row) => row && table.toDocument(table.fromRow(row)));
  const isOwnLater = changedAt(own) >= changedAt(theirs);
  // Whoever wrote in the same second may have seen it.
  const isSentLater = sent && changedAt(sent) > changedAt(theirs);
  const merged = table.merge({ base, sent, own, theirs, isOwnLater, isSentLater });
  const { createdAt, updatedAt } = copy;
  const { syncFailCount } = ownRow;
  const item = table.fromDocument({ ...merged, createdAt, updatedAt, syncFailCount });
  return { ...table.toRow(item), isSynced: 0 };
}

/**
 * Takes over what others have changed in records that are about to go up, which would undo it. Answers the records as
 * they are to go up now; `read` gives those of them that were merged.
 */
export async function mergeCopies<Item extends SharedRecord>(
  pass: SyncPass,
  table: CloudTable<Item>,
  items: readonly Item[],
  find: FindCopies,
  read: (uuids: readonly string[]) => Promise<Item[]>,
): Promise<readonly Item[]> {
  const { db } = pass.stores.baseStore;
  const copies = await fetchCopies(pass, find, items);
  if (!db || copies.length === 0) return items;
  const uuids = copies.map(({ uuid }) => uuid);
  await pass.wait(
    db.transaction(async (connection) => {
      await table.beforeMerge?.(connection, copies);
      const bases = await readAgreed(connection, table.name, uuids);
      const sql = `SELECT * FROM ${table.name} WHERE isSynced = 0 AND uuid ${isInList}`;
      const { rows } = await connection.run(sql, [JSON.stringify(uuids)]);
      const ownRows = new Map(rows.map((row) => [row.uuid, row]));
      for (const copy of copies) {
        const ownRow = ownRows.get(copy.uuid);
        if (!ownRow) continue;
        await table.write(connection, [mergeCopy(table, copy, ownRow, bases.get(copy.uuid))]);
        await writeAgreed(connection, table.name, table.toRow(table.fromDocument(copy)));
      }
    }),
  );
  const merged = new Map((await pass.wait(read(uuids))).map((item) => [item.uuid, item]));
  return items.flatMap((item) => (uuids.includes(item.uuid) ? (merged.get(item.uuid) ?? []) : item));
}
