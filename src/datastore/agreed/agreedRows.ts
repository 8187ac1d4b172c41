import { toNumber, toRecord } from '@/lib/json';
import type { SqlConnection, SqlRow, SqlValue } from '@/platform/database/types';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { isInList } from '../codec/isInList';

/** What is remembered of a record of which phone and cloud may have different versions. */
export interface AgreedRow {
  /** The row when both last had the same. Nothing for a new record. */
  agreed?: SqlRow;
  /** The row as it has gone up since. Without an answer nobody knows whether it has arrived. */
  sent?: SqlRow;
  /** When the service has taken that. */
  sentAt?: number;
}

const parseRow = (text: SqlValue) =>
  text === null ? undefined : (toRecord(JSON.parse(String(text))) as SqlRow);

export async function readAgreed(
  { run }: SqlConnection,
  table: string,
  uuids: readonly string[],
): Promise<Map<string, AgreedRow>> {
  const sql = `SELECT uuid, agreed, sent, sentAt FROM AgreedRows WHERE tableName = ? AND uuid ${isInList}`;
  const { rows } = await run(sql, [table, JSON.stringify(uuids)]);
  return new Map(
    rows.map(({ uuid, agreed, sent, sentAt }) => [
      String(uuid),
      { agreed: parseRow(agreed), sent: parseRow(sent), sentAt: toNumber(sentAt) },
    ]),
  );
}

/** For a row that waits on, though it has got the cloud's version meanwhile. */
export async function writeAgreed({ run }: SqlConnection, table: string, row: SqlRow): Promise<void> {
  await run(
    `INSERT INTO AgreedRows (tableName, uuid, agreed) VALUES (?, ?, ?)
      ON CONFLICT DO UPDATE SET agreed = excluded.agreed, sent = NULL, sentAt = NULL`,
    [table, row.uuid, JSON.stringify(row)],
  );
}

/** To be called before rows go up, once it is known what the cloud has of them: no answer may come. */
export async function writeSent(
  { run }: SqlConnection,
  table: string,
  rows: readonly SqlRow[],
): Promise<void> {
  await run(
    `INSERT INTO AgreedRows (tableName, uuid, sent) SELECT ?, value ->> 'uuid', value FROM json_each(?) WHERE TRUE
      ON CONFLICT DO UPDATE SET sent = excluded.sent, sentAt = NULL`,
    [table, JSON.stringify(rows)],
  );
}

/** To be called when the service has taken rows, once they are marked. */
export async function noteTaken(
  { run }: SqlConnection,
  table: string,
  uuids: readonly string[],
): Promise<void> {
  const ids = JSON.stringify(uuids);
  // Nobody else can have changed a new record, so that it is enough to know that it went up.
  await run(
    `UPDATE AgreedRows SET sent = NULL WHERE tableName = ? AND agreed IS NULL
      AND uuid IN (SELECT uuid FROM ${table} WHERE isSynced = 1 AND uuid ${isInList})`,
    [table, ids],
  );
  await run(
    `UPDATE AgreedRows SET agreed = coalesce(agreed, sent), sentAt = ? WHERE tableName = ? AND uuid ${isInList}`,
    [cloudNow(), table, ids],
  );
}

export const forgetAgreed = ({ run }: SqlConnection, table: string, uuids: readonly string[]) =>
  run(`DELETE FROM AgreedRows WHERE tableName = ? AND uuid ${isInList}`, [table, JSON.stringify(uuids)]);

/**
 * For when the cloud may have lost what it had taken at some times. Gives the ids of rows that went up then and have not
 * come down since.
 */
export async function forgetAnswers(
  { run }: SqlConnection,
  table: string,
  isLost: (sentAt: number) => boolean,
): Promise<string[]> {
  const sql = 'SELECT uuid, sentAt FROM AgreedRows WHERE tableName = ? AND sentAt IS NOT NULL';
  const { rows } = await run(sql, [table]);
  const uuids = rows.filter(({ sentAt }) => isLost(Number(sentAt))).map(({ uuid }) => String(uuid));
  const forget = `UPDATE AgreedRows SET sentAt = NULL WHERE tableName = ? AND uuid ${isInList}`;
  await run(forget, [table, JSON.stringify(uuids)]);
  return uuids;
}

/** A query for the ids of those rows of a table that are remembered. */
export const agreedIds = (table: string): string =>
  `SELECT uuid FROM AgreedRows WHERE tableName = '${table}'`;

/** An expression for what the cloud has in a column of a row that waits to go up, as far as is known. */
export const sharedValue = (table: string, column: string): string =>
  `(SELECT iif(sentAt IS NULL, agreed, sent) ->> '${column}' FROM AgreedRows a
    WHERE a.tableName = '${table}' AND a.uuid = ${table}.uuid)`;
