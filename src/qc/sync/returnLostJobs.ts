/*
 * Prepares the QC tables for another upload after the cloud has lost changes from a span of time.
 * For each table it marks the lost rows, drops what was agreed on those the user may change, and
 * collects the jobs of rows that now wait for upload. With all tables done, these jobs go to the
 * share queue, and last the download cursors go back to the start of the span.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { forgetAgreed } from '@/datastore/agreed/agreedRows';
import { isInList } from '@/datastore/codec/isInList';
import { QC_DOWNLOAD_CURSOR_TABLE, QCTable } from '@/datastore/qcTables/QCTable';
import type { LostTimes } from '@/datastore/sync/lostTimes';
import { markLost } from '@/datastore/sync/returnLost';
import type { SqlConnection } from '@/platform/database/types';
import { normalEmail } from '../AccountWork';
import { awaitAllShares } from '../sharing/shareQueue';
import type { QCTableName } from '../store/QCAccess';
import { qcSyncEnabled } from './qcSyncEnabled';

const { jobs, jobSteps } = QCTable;
const timeColumn = { time: 'updatedAt', setTime: 'updatedAt = ?' };

/** What others have defined isn't the user's to change. So the cloud's version holds, and nobody is told of a loss. */
async function findChangeable(
  { run }: SqlConnection,
  table: QCTableName,
  uuids: readonly string[],
): Promise<string[]> {
  if (table !== jobs && table !== jobSteps) return [...uuids];
  // A row without an owner counts as the user's own: NULL becomes '' and matches the first entry.
  const sql = `SELECT uuid FROM ${table} WHERE lower(coalesce(owner, '')) IN ('', ?) AND uuid ${isInList}`;
  const { rows } = await run(sql, [normalEmail(CurrentUser.email), JSON.stringify(uuids)]);
  return rows.map(({ uuid }) => String(uuid));
}

/** Older changes of colleagues come down again, too. */
async function turnCursorsBack({ run }: SqlConnection, { since, has }: LostTimes): Promise<void> {
  const { rows } = await run(`SELECT DISTINCT updatedAt FROM ${QC_DOWNLOAD_CURSOR_TABLE}`);
  // Cursors outside the lost span keep their place.
  const times = rows.map(({ updatedAt }) => updatedAt).filter(has);
  await run(
    `UPDATE ${QC_DOWNLOAD_CURSOR_TABLE} SET updatedAt = ?, isBetween = 0 WHERE updatedAt ${isInList}`,
    [since, JSON.stringify(times)],
  );
}

/** Has go up again what the cloud has lost of jobs, and has these shared anew. */
export async function returnLostJobs(connection: SqlConnection, lost: LostTimes): Promise<void> {
  if (!qcSyncEnabled()) return;
  const concerned = new Set<string>();
  for (const table of Object.values(QCTable)) {
    const uuids = await markLost(connection, { name: table, ...timeColumn }, lost);
    await forgetAgreed(connection, table, await findChangeable(connection, table, uuids));
    // A job's row is itself the job. The rows of the other tables name theirs in jobUUID.
    const jobUUID = table === jobs ? 'uuid' : 'jobUUID';
    // Takes in rows that were waiting before, too, not just those marked now.
    const { rows } = await connection.run(
      `SELECT DISTINCT ${jobUUID} AS id FROM ${table} WHERE isSynced = 0`,
    );
    for (const { id } of rows) concerned.add(String(id));
  }
  await awaitAllShares(connection, [...concerned]);
  await turnCursorsBack(connection, lost);
}
