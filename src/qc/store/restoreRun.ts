import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database.types';
import { changedNow } from './QCAccess';

const { jobRuns, jobRunSteps } = QCTable;

/** Whether samples hold a scan, by the column or the expression that gives their JSON. */
export const holdsScan = (samples: string): string => `EXISTS (
  SELECT 1 FROM json_each(iif(json_valid(${samples}), ${samples}, '{}'), '$.scans') WHERE type != 'null'
)`;

/** Brings back a discarded run with its samples, also where the cloud has discarded it. */
export async function restoreRun({ run }: SqlConnection, jobRunUUID: string): Promise<void> {
  const { isSynced, locallyUpdatedAt } = changedNow();
  for (const [table, column] of [
    [jobRuns, 'uuid'],
    [jobRunSteps, 'jobRunUUID'],
  ]) {
    await run(`UPDATE ${table} SET isDeleted = 0, isSynced = ?, locallyUpdatedAt = ? WHERE ${column} = ?`, [
      isSynced,
      locallyUpdatedAt,
      jobRunUUID,
    ]);
    // Else the discard would be what others have changed since.
    await run(
      `UPDATE AgreedRows SET agreed = json_set(agreed, '$.isDeleted', 1)
        WHERE tableName = '${table}' AND uuid IN (SELECT uuid FROM ${table} WHERE ${column} = ?)`,
      [jobRunUUID],
    );
  }
}
