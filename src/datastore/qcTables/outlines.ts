import type { SqlConnection } from '@/platform/database/types';
import { QCTable } from './QCTable';

/** What lists and results read of run steps: all but the scans, which are a hundred times as large. */
export const runStepOutlineColumns = `uuid, jobRunUUID, jobStepUUID, owner, sortOrder, locallyCreatedAt,
  locallyUpdatedAt, locallyCompletedAt, updatedAt, settingsJSON, statsJSON`;

/** Whether a part has a colour standard: then the type is "object". */
export const standardType = `iif(json_valid(colorStandardJSON),
  json_type(colorStandardJSON, iif(colorStandardType = 1, '$.product', '$.scans[0]')), NULL)`;

/** What lists read of parts, besides the type of the standard. */
export const partOutlineColumns = `uuid, owner, name, notes, sortOrder, locallyCreatedAt, locallyUpdatedAt, updatedAt,
  settingsJSON, cachedStandardHex, cachedHexIlluminant, cachedHexObserver, cachedHexBatch`;

/** The indexes hold all of these, so that reading them touches no scan. */
export async function indexOutlines(db: SqlConnection): Promise<void> {
  const index = (table: string, columns: string) =>
    db
      .run(`CREATE INDEX IF NOT EXISTS idx_${table}_outline ON ${table} (jobUUID, isDeleted, ${columns})`)
      .catch(() => {});
  await index(QCTable.jobRunSteps, runStepOutlineColumns);
  await index(QCTable.jobSteps, `${partOutlineColumns}, ${standardType}`);
}
