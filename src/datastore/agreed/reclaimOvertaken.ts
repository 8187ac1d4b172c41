import type { SqlConnection, SqlRow } from '@/platform/database.types';
import { isInList } from '../codec/isInList';
import { forgetAgreed } from './agreedRows';

/**
 * To be called before downloaded rows are stored, in the same transaction. Two phones that upload a record at the same
 * moment don't see each other's: whoever finds another version than went up from here has the own one go up again, which
 * merges both. `timeColumn` tells versions apart.
 */
export async function reclaimOvertaken(
  { run }: SqlConnection,
  table: string,
  downloaded: readonly SqlRow[],
  timeColumn: string,
): Promise<void> {
  const times = new Map(downloaded.map((row) => [row.uuid, row[timeColumn]]));
  const found = await run(
    `SELECT uuid, sentAt, iif(isReclaimed, agreed ->> '${timeColumn}', NULL) AS mergedAt FROM AgreedRows
      WHERE tableName = ? AND uuid ${isInList}
        AND EXISTS (SELECT 1 FROM ${table} t WHERE t.uuid = AgreedRows.uuid AND isSynced = 1)`,
    [table, JSON.stringify([...times.keys()])],
  ).catch(() => undefined); // Not each database remembers anything.
  const rows = found?.rows ?? [];
  if (rows.length === 0) return;
  // A service that keeps other times than it is given would have rows go up for ever.
  const isOvertaken = ({ uuid, sentAt, mergedAt }: SqlRow) =>
    times.get(uuid) !== sentAt && times.get(uuid) !== mergedAt;
  const idsOf = (found: readonly SqlRow[]) => found.map(({ uuid }) => String(uuid));
  const overtaken = idsOf(rows.filter(isOvertaken));
  await forgetAgreed({ run }, table, idsOf(rows.filter((row) => !isOvertaken(row))));
  if (overtaken.length === 0) return;
  const ids = JSON.stringify(overtaken);
  await run(`UPDATE ${table} SET isSynced = 0 WHERE uuid ${isInList}`, [ids]);
  await run(`UPDATE AgreedRows SET sent = NULL, isReclaimed = 1 WHERE tableName = ? AND uuid ${isInList}`, [
    table,
    ids,
  ]);
}
