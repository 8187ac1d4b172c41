import { QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database.types';

/** SQL: whether a run was finished at the given time, or not at all for 0. */
export const isFinishedAt = 'coalesce(locallyCompletedAt, 0) = ?';

/** Whether nobody has finished the run since it was read. */
export async function isStillFinishedAt(
  { run }: SqlConnection,
  { uuid, locallyCompletedAt = 0 }: { uuid: string; locallyCompletedAt?: number },
): Promise<boolean> {
  const sql = `SELECT 1 FROM ${QCTable.jobRuns} WHERE uuid = ? AND ${isFinishedAt}`;
  return (await run(sql, [uuid, locallyCompletedAt])).rows.length > 0;
}
