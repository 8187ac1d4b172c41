import { isInList } from '@/datastore/codec/isInList';
import { prepMarkRowsSyncedIfUnchangedStatement } from '@/datastore/codec/statements';
import { QC_JOB_SYNC_STATE_TABLE, QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlRow } from '@/platform/database.types';
import type { QCBaseModel } from '../records/QCBaseModel';
import { QCJob } from '../records/QCJob';
import { QCJobRun } from '../records/QCJobRun';
import { QCJobRunStep } from '../records/QCJobRunStep';
import { QCJobStep } from '../records/QCJobStep';
import type { QCAccess, QCTableName } from './QCAccess';
import { rowOfJob, rowOfPart, rowOfRun, rowOfRunStep } from './rows';
import { writeDownloaded } from './writeRecords';

const readers: Record<QCTableName, (row: SqlRow) => QCBaseModel> = {
  [QCTable.jobs]: QCJob.fromDBRow,
  [QCTable.jobSteps]: QCJobStep.fromDBRow,
  [QCTable.jobRuns]: QCJobRun.fromDBRow,
  [QCTable.jobRunSteps]: QCJobRunStep.fromDBRow,
};

/** What uploads and downloads need. Failures reach the caller. */
export function syncOperations(access: QCAccess) {
  const select = async (sql: string, values?: readonly string[]): Promise<SqlRow[]> =>
    (await access.db?.run(sql, values))?.rows ?? [];

  function downloads<Item>(table: QCTableName, toRow: (record: Item) => SqlRow) {
    return async (records: readonly Item[]): Promise<void> =>
      access.db?.transaction((connection) => writeDownloaded(connection, table, records.map(toRow)));
  }

  return {
    /** Records are large: their ids are listed once, and then read a few at a time. */
    async fetchUnsyncedUUIDs(table: QCTableName): Promise<string[]> {
      const rows = await select(`SELECT uuid FROM ${table} WHERE isSynced = 0`);
      return rows.map(({ uuid }) => String(uuid));
    },

    /** Deleted ones too. */
    fetchUnsynced: (table: QCTableName, uuids: readonly string[]): Promise<QCBaseModel[]> =>
      access.read(readers[table], `SELECT * FROM ${table} WHERE isSynced = 0 AND uuid ${isInList}`, [
        JSON.stringify(uuids),
      ]),

    /** What was changed while it went up stays unsynced. */
    async markAsSynced({
      table,
      items,
    }: {
      table: QCTableName;
      items: readonly Pick<QCBaseModel, 'uuid' | 'locallyUpdatedAt'>[];
    }): Promise<void> {
      if (items.length > 0) await access.db?.run(...prepMarkRowsSyncedIfUnchangedStatement(table, items));
    },

    async fetchJobSyncPlanRows() {
      const rows = await select(`SELECT uuid, isSynced, isDeleted FROM ${QCTable.jobs}`);
      return rows.map(({ uuid, isSynced, isDeleted }) => ({
        uuid: String(uuid),
        isSynced: isSynced === 1,
        isDeleted: isDeleted === 1,
      }));
    },

    /** By the ids of jobs, what the manifest said of them when they were last downloaded. */
    async fetchQcJobSyncStates(): Promise<Map<string, string>> {
      const rows = await select(`SELECT jobUUID, maxUpdatedAt FROM ${QC_JOB_SYNC_STATE_TABLE}`);
      return new Map(rows.map(({ jobUUID, maxUpdatedAt }) => [String(jobUUID), String(maxUpdatedAt)]));
    },

    async fetchDeletedJobUUIDs(): Promise<string[]> {
      const rows = await select(`SELECT uuid FROM ${QCTable.jobs} WHERE isDeleted = 1`);
      return rows.map(({ uuid }) => String(uuid));
    },

    bulkInsertOrReplaceJobs: downloads(QCTable.jobs, rowOfJob),
    bulkInsertOrReplaceJobSteps: downloads(QCTable.jobSteps, rowOfPart),
    bulkInsertOrReplaceJobRuns: downloads(QCTable.jobRuns, rowOfRun),
    bulkInsertOrReplaceJobRunSteps: downloads(QCTable.jobRunSteps, rowOfRunStep),
  };
}
