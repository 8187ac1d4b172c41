import type { SqlConnection, SqlRow } from '@/platform/database/types';
import { isInList } from '../codec/isInList';
import { forgetAgreed, readAgreed } from './agreedRows';
import { isSeen } from './isSeen';

/** A record as it came from the cloud. */
interface Downloaded {
  uuid: string;
  /** The cloud's own time. */
  updatedAt?: string;
  /** Whether that is what has gone up from here. */
  isSame(sent: SqlRow): boolean;
}

/**
 * To be called before downloaded records are stored. Two phones that upload a record at the same moment don't see each
 * other's: whoever finds another version than went up from here has the own one go up again, which merges both.
 */
export async function reclaimOvertaken(
  connection: SqlConnection,
  table: string,
  downloaded: readonly Downloaded[],
): Promise<void> {
  const found = await connection
    .run(
      `SELECT uuid FROM AgreedRows WHERE tableName = ? AND uuid ${isInList}
        AND EXISTS (SELECT 1 FROM ${table} t WHERE t.uuid = AgreedRows.uuid AND isSynced = 1)`,
      [table, JSON.stringify(downloaded.map(({ uuid }) => uuid))],
    )
    .catch(() => undefined); // Not each database remembers anything.
  const uuids = found?.rows.map(({ uuid }) => String(uuid)) ?? [];
  if (uuids.length === 0) return;
  const known = await readAgreed(connection, table, uuids);
  const overtaken = downloaded.flatMap(({ uuid, updatedAt, isSame }) => {
    const { sent, sentAt } = known.get(uuid) ?? {};
    return sent && !isSame(sent) && !isSeen(sentAt, updatedAt) ? uuid : [];
  });
  await forgetAgreed(
    connection,
    table,
    uuids.filter((uuid) => !overtaken.includes(uuid)),
  );
  const ids = JSON.stringify(overtaken);
  await connection.run(`UPDATE ${table} SET isSynced = 0 WHERE uuid ${isInList}`, [ids]);
  await connection.run(`UPDATE AgreedRows SET sentAt = NULL WHERE tableName = ? AND uuid ${isInList}`, [
    table,
    ids,
  ]);
}
