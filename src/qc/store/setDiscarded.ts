/*
 * Marks runs and their samples as deleted or not, first the runs, then the samples found by their
 * run. It opens no transaction itself, so the caller has to provide one if both tables are to
 * change together.
 */
import { agreeOnDeleted } from '@/datastore/agreed/agreedRows';
import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database/types';
import { changedNow } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

/** Discards runs with all their samples, or brings them back, whatever the cloud has of them by now. */
export async function setDiscarded(
  connection: SqlConnection,
  jobRunUUIDs: readonly string[],
  isDeleted: 0 | 1,
): Promise<void> {
  // Taken once, so that runs and samples get the same time.
  const { isSynced, locallyUpdatedAt } = changedNow();
  for (const [table, column] of [
    [jobRuns, 'uuid'],
    [jobRunSteps, 'jobRunUUID'],
  ]) {
    const found = `SELECT uuid FROM ${table} WHERE ${column} ${isInList}`;
    const { rows } = await connection.run(found, [JSON.stringify(jobRunUUIDs)]);
    const uuids = rows.map(({ uuid }) => String(uuid));
    await connection.run(
      `UPDATE ${table} SET isDeleted = ?, isSynced = ?, locallyUpdatedAt = ? WHERE uuid ${isInList}`,
      [isDeleted, isSynced, locallyUpdatedAt, JSON.stringify(uuids)],
    );
    // Passes the opposite of the new value: 0 when discarding, 1 when bringing back.
    await agreeOnDeleted(connection, table, uuids, 1 - isDeleted);
  }
}
