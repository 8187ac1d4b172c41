import type { SqlConnection, SqlRow, SqlValue } from '@/platform/database.types';
import { toRecord } from '@/platform/json';
import { isInList } from '../codec/isInList';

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

/** A query for the ids of those rows of a table that are remembered. */
export const agreedIds = (table: string): string =>
  `SELECT uuid FROM AgreedRows WHERE tableName = '${table}'`;

/** An expression for what the cloud has in a column of a row that waits to go up, as far as is known. */
export const sharedValue = (table: string, column: string): string =>
  `(SELECT coalesce(sent, agreed) ->> '${column}' FROM AgreedRows a
    WHERE a.tableName = '${table}' AND a.uuid = ${table}.uuid)`;

/** For rows that are brought back: else their discard would be what others have changed since. */
export const agreeOnDiscard = ({ run }: SqlConnection, table: string, uuids: readonly string[]) =>
  run(
    `UPDATE AgreedRows SET agreed = json_set(agreed, '$.isDeleted', 1) WHERE tableName = ? AND uuid ${isInList}`,
    [table, JSON.stringify(uuids)],
  );
