/*
 * Drops the record, queue and sync tables of quality control one after another; a table that isn't
 * there is passed over, and SQLite removes the indexes with their table.
 */
import type { SqlConnection } from '@/platform/database/types';
import {
  QC_DOWNLOAD_CURSOR_TABLE,
  QC_JOB_SYNC_STATE_TABLE,
  QC_SHARED_RECORDS_TABLE,
  QCTable,
  SHARE_RECONCILE_QUEUE_TABLE,
  TEAM_ACCESS_QUEUE_TABLE,
} from './QCTable';

const tables = [
  ...Object.values(QCTable),
  SHARE_RECONCILE_QUEUE_TABLE,
  TEAM_ACCESS_QUEUE_TABLE,
  QC_JOB_SYNC_STATE_TABLE,
  QC_DOWNLOAD_CURSOR_TABLE,
  QC_SHARED_RECORDS_TABLE,
];

export async function dropQuilletQCTables(target: SqlConnection): Promise<void> {
  for (const table of tables) await target.run(`DROP TABLE IF EXISTS ${table}`);
}
