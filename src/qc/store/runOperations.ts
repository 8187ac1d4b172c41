import { isInList } from '@/datastore/codec/isInList';
import { QCTable } from '@/datastore/qcTables/QCTable';
import type { Page } from '@/datastore/SyncedStore';
import { QCJobRun, QCJobRunStatus } from '../records/QCJobRun';
import { changedNow, type QCAccess } from './QCAccess';
import { rowOfRun } from './rows';
import { saveRecord } from './saveRecord';

const table = QCTable.jobRuns;

export function runOperations(access: QCAccess) {
  /** Newest first. Their numbers count those that are left, from the oldest on. */
  async function fetchJobRuns({
    jobUUID,
    take = 50_000,
    skip = 0,
  }: Page & { jobUUID: string }): Promise<QCJobRun[]> {
    const live = `FROM ${table} WHERE isDeleted = 0 AND jobUUID = ?`;
    const count = await access.number(`SELECT count(*) ${live}`, [jobUUID]);
    const runs = await access.read(
      QCJobRun.fromDBRow,
      `SELECT * ${live} ORDER BY locallyCreatedAt DESC LIMIT ? OFFSET ?`,
      [jobUUID, take, skip],
    );
    return runs.map((run, index) => run.with({ runNumber: count - skip - index }));
  }

  async function jobsOf(uuids: readonly string[]): Promise<string[]> {
    const sql = `SELECT DISTINCT jobUUID FROM ${table} WHERE uuid ${isInList}`;
    return ((await access.db?.run(sql, [JSON.stringify(uuids)]))?.rows ?? []).map(({ jobUUID }) =>
      String(jobUUID),
    );
  }

  return {
    fetchJobRuns,
    /** Unannounced: a new run comes with its samples. */
    saveJobRun: (run: QCJobRun) => saveRecord(access, table, run, rowOfRun),

    async fetchLatestJobRun(jobUUID: string): Promise<QCJobRun | undefined> {
      return (await fetchJobRuns({ jobUUID, take: 1 })).at(0);
    },

    async fetchLatestOpenJobRun(jobUUID: string): Promise<QCJobRun | undefined> {
      const runs = await fetchJobRuns({ jobUUID });
      return runs.find(({ status }) => status === QCJobRunStatus.InProgress);
    },

    /** Null opens the run again. */
    async setJobRunCompleted(uuid: string, locallyCompletedAt: number | null): Promise<boolean> {
      const status = locallyCompletedAt === null ? QCJobRunStatus.InProgress : QCJobRunStatus.Complete;
      const isStored = await access.touch(table, uuid, { status, locallyCompletedAt });
      if (isStored) access.announce(...(await jobsOf([uuid])));
      return isStored;
    },

    /** With all samples, which nobody reads for it: what has been scanned meanwhile goes along as it is. */
    async discardJobRuns(uuids: readonly string[]): Promise<boolean> {
      const { isSynced, locallyUpdatedAt } = changedNow();
      const discard = (name: string, column: string) =>
        `UPDATE ${name} SET isDeleted = 1, isSynced = ?, locallyUpdatedAt = ? WHERE isDeleted = 0 AND ${column} ${isInList}`;
      const values = [isSynced, locallyUpdatedAt, JSON.stringify(uuids)];
      try {
        await access.db?.transaction(async ({ run }) => {
          await run(discard(table, 'uuid'), values);
          await run(discard(QCTable.jobRunSteps, 'jobRunUUID'), values);
        });
        access.announce(...(await jobsOf(uuids)));
        return access.db !== null;
      } catch {
        return false;
      }
    },
  };
}
