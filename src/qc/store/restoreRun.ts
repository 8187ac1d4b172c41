import { agreeOnDiscard } from '@/datastore/agreed/agreedRows';
import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database.types';
import { changedNow } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

/** Whether samples hold a scan, by the column or the expression that gives their JSON. */
export const holdsScan = (samples: string): string => `EXISTS (
  SELECT 1 FROM json_each(iif(json_valid(${samples}), ${samples}, '{}'), '$.scans') WHERE type != 'null'
)`;

/** SQL: the samples of a run that hold a scan. */
export const measuredSamples = `SELECT 1 FROM ${jobRunSteps}
  WHERE jobRunUUID = ? AND ${holdsScan('colorSampleJSON')}`;

/** Brings back a discarded run with its samples, also where the cloud has discarded it. */
export async function restoreRun(connection: SqlConnection, jobRunUUID: string): Promise<void> {
  const { isSynced, locallyUpdatedAt } = changedNow();
  for (const [table, column] of [
    [jobRuns, 'uuid'],
    [jobRunSteps, 'jobRunUUID'],
  ]) {
    const { rows } = await connection.run(`SELECT uuid FROM ${table} WHERE ${column} = ?`, [jobRunUUID]);
    const uuids = rows.map(({ uuid }) => String(uuid));
    await connection.run(
      `UPDATE ${table} SET isDeleted = 0, isSynced = ?, locallyUpdatedAt = ? WHERE uuid ${isInList}`,
      [isSynced, locallyUpdatedAt, JSON.stringify(uuids)],
    );
    await agreeOnDiscard(connection, table, uuids);
  }
}
