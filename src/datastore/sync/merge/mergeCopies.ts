import { isSameJSON, type JsonRecord, toText } from '@/lib/json';
import type { SqlConnection, SqlRow } from '@/platform/database/types';
import { type AgreedRow, forgetAgreed, readAgreed, writeAgreed } from '../../agreed/agreedRows';
import { isSeen } from '../../agreed/isSeen';
import { isInList } from '../../codec/isInList';
import type { CloudDocument } from '../appData/searchPage';
import type { CloudTable, SharedRecord } from './CloudTable';

/** In whole seconds, as some rows hold no more. */
const changedAt = ({ locallyUpdatedAt }: JsonRecord) =>
  Math.floor((Date.parse(toText(locallyUpdatedAt) ?? '') || 0) / 1000);

const versionOf = (document: JsonRecord) => ({ ...document, createdAt: undefined, updatedAt: undefined });
const contentOf = (document: JsonRecord) => ({ ...versionOf(document), locallyUpdatedAt: undefined });

/** The row as it is to go up. Nothing when all of it has gone up, and is there. */
function mergeCopy<Item extends SharedRecord>(
  table: CloudTable<Item>,
  copy: CloudDocument,
  ownRow: SqlRow,
  { agreed, sent: sentRow, sentAt }: AgreedRow = {},
): SqlRow | undefined {
  const documentOf = (row?: SqlRow) => row && table.toDocument(table.fromRow(row));
  const own = table.toDocument(table.fromRow(ownRow));
  const theirs = table.toDocument(table.fromDocument(copy));
  if (isSameJSON(versionOf(own), versionOf(theirs))) return undefined;
  const sent = documentOf(sentRow);
  // Only from here can a new record have got there.
  const base = (isSeen(sentAt, copy.updatedAt) && sent) || documentOf(agreed) || sent;
  const isOwnLater = changedAt(own) >= changedAt(theirs);
  // Whoever wrote in the same second may have seen it.
  const isSentLater = sent && changedAt(sent) > changedAt(theirs);
  const merged = table.merge({ base, sent, own, theirs, isOwnLater, isSentLater });
  if (sent && isSameJSON(own, sent) && isSameJSON(contentOf(merged), contentOf(theirs))) return undefined;
  const { createdAt, updatedAt } = copy;
  const { syncFailCount } = ownRow;
  const item = table.fromDocument({ ...merged, createdAt, updatedAt, syncFailCount });
  return table.toRow(item);
}

/**
 * Takes over what others have changed in records that are about to go up, which would undo it. Records that have gone up
 * already, though no answer came, are done.
 */
export async function mergeCopies<Item extends SharedRecord>(
  connection: SqlConnection,
  table: CloudTable<Item>,
  copies: readonly CloudDocument[],
): Promise<void> {
  const uuids = copies.map(({ uuid }) => uuid);
  const known = await readAgreed(connection, table.name, uuids);
  const sql = `SELECT * FROM ${table.name} WHERE isSynced = 0 AND uuid ${isInList}`;
  const { rows } = await connection.run(sql, [JSON.stringify(uuids)]);
  const ownRows = new Map(rows.map((row) => [row.uuid, row]));
  for (const copy of copies) {
    const ownRow = ownRows.get(copy.uuid);
    if (!ownRow) continue;
    const theirs = table.toRow(table.fromDocument(copy));
    const merged = mergeCopy(table, copy, ownRow, known.get(copy.uuid));
    await table.write(connection, [{ ...(merged ?? theirs), isSynced: Number(!merged) }]);
    if (merged) await writeAgreed(connection, table.name, theirs);
    else await forgetAgreed(connection, table.name, [copy.uuid]);
  }
}
