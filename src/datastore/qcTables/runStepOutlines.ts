import type { SqlConnection } from '@/platform/database.types';
import { QCTable } from './QCTable';

/** What lists and results read of run steps: all but the scans, which are a hundred times as large. */
export const runStepOutlineColumns = `uuid, jobRunUUID, jobStepUUID, owner, sortOrder, locallyCreatedAt,
  locallyUpdatedAt, locallyCompletedAt, updatedAt, settingsJSON, statsJSON`;

/** The index holds all of these, so that reading them touches no scan. */
export async function indexRunStepOutlines(db: SqlConnection): Promise<void> {
  const columns = `jobUUID, isDeleted, ${runStepOutlineColumns}`;
  const sql = `CREATE INDEX IF NOT EXISTS idx_qc_job_run_steps_outline ON ${QCTable.jobRunSteps} (${columns})`;
  await db.run(sql).catch(() => {});
}
