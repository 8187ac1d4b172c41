import { agreedIds } from '@/datastore/agreed/agreedRows';
import { isInList } from '@/datastore/codec/isInList';
import { QC_DOWNLOAD_CURSOR_TABLE, QC_JOB_SYNC_STATE_TABLE, QCTable } from '@/datastore/qcTables/QCTable';
import { toText } from '@/lib/json';
import type { SqlConnection, SqlValue } from '@/platform/database/types';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import { settleRuns } from './discardedRuns';
import type { QCAccess, QCTableName } from './QCAccess';
import { contentCollections, type QCCollection, type RecordBelowJob } from './qcCollections';
import { rowOfJob, rowOfRun } from './rows';
import { writeDownloaded } from './writeRecords';

/** Up to where records have come down. */
export interface DownloadCursor {
  updatedAt: string;
  /** What came of those that had changed at that very time. */
  uuids: readonly string[];
  /** Others of that time may still have to come. */
  isBetween: boolean;
}

const noCursor: DownloadCursor = { updatedAt: '', uuids: [], isBetween: false };

/** Where the manifest's text stands for jobs that are whole. */
const isOnItsWay = "maxUpdatedAt = ''";

const noteManifest = (connection: SqlConnection, jobUUID: string, maxUpdatedAt: string) =>
  connection.run(
    `INSERT OR REPLACE INTO ${QC_JOB_SYNC_STATE_TABLE} (jobUUID, maxUpdatedAt, lastSyncedAt) VALUES (?, ?, ?)`,
    [jobUUID, maxUpdatedAt, Date.now()],
  );

/** How jobs come down: first the jobs alone, then in small steps what lies below them. Failures reach the caller. */
export function downloadOperations(access: QCAccess) {
  const select = async (sql: string, values?: readonly SqlValue[]) =>
    (await access.openDb.run(sql, values)).rows;

  return {
    /** Stores jobs that are new to the phone. Until what lies below them is there, they are on their way. */
    listJobs: (jobs: readonly QCJob[]): Promise<void> =>
      access.openDb.transaction(async (connection) => {
        await writeDownloaded(connection, QCTable.jobs, jobs.map(rowOfJob));
        for (const { uuid } of jobs) await noteManifest(connection, uuid, '');
      }),

    /** For pages, too: none when they can't be read. */
    async fetchJobsOnTheirWay(): Promise<ReadonlySet<string>> {
      const sql = `SELECT jobUUID AS uuid FROM ${QC_JOB_SYNC_STATE_TABLE} WHERE ${isOnItsWay}`;
      const jobs = await access.read(({ uuid }) => ({ uuid: String(uuid) }), sql);
      return new Set(jobs.map(({ uuid }) => uuid));
    },

    /** Once all records have come by another road. */
    async noteAllArrived(): Promise<void> {
      await access.openDb.run(`DELETE FROM ${QC_JOB_SYNC_STATE_TABLE} WHERE ${isOnItsWay}`);
    },

    /** Those of which the phone has more than the job itself. */
    async fetchBegunJobs(): Promise<ReadonlySet<string>> {
      const tables = [QCTable.jobSteps, QCTable.jobRuns, QC_DOWNLOAD_CURSOR_TABLE];
      const rows = await select(tables.map((table) => `SELECT jobUUID FROM ${table}`).join(' UNION '));
      return new Set(rows.map(({ jobUUID }) => String(jobUUID)));
    },

    /** Nothing for a job of which nothing has come. */
    async fetchDownloadCursor(table: QCTableName, jobUUID: string): Promise<DownloadCursor | undefined> {
      const kept = `SELECT updatedAt, isBetween FROM ${QC_DOWNLOAD_CURSOR_TABLE} WHERE jobUUID = ? AND tableName = ?`;
      const [cursor] = await select(kept, [jobUUID, table]);
      // Jobs that came before there were cursors are whole. Of others a row may be newer than what has not come yet, and
      // so may one that was merged with the cloud's on its way up.
      const newest = `SELECT max(r.updatedAt) AS updatedAt FROM ${table} r
        JOIN ${QC_JOB_SYNC_STATE_TABLE} s USING (jobUUID) WHERE jobUUID = ? AND s.maxUpdatedAt != ''
          AND r.uuid NOT IN (${agreedIds(table)})`;
      const updatedAt = toText((cursor ?? (await select(newest, [jobUUID]))[0]).updatedAt);
      if (!updatedAt) return undefined;
      const sql = `SELECT uuid FROM ${table} WHERE jobUUID = ? AND updatedAt = ?`;
      const rows = await select(sql, [jobUUID, updatedAt]);
      return { updatedAt, uuids: rows.map(({ uuid }) => String(uuid)), isBetween: cursor?.isBetween === 1 };
    },

    /** Stores records of some jobs, and how far these have come down. */
    storeDownloaded: <Item extends RecordBelowJob>(
      { table, toRow }: QCCollection<Item>,
      records: readonly Item[],
      jobUUIDs: readonly string[] = [],
      cursor: DownloadCursor = noCursor,
    ): Promise<void> =>
      access.openDb.transaction(async (connection) => {
        await writeDownloaded(connection, table, records.map(toRow));
        for (const jobUUID of jobUUIDs) {
          const sql = `INSERT OR REPLACE INTO ${QC_DOWNLOAD_CURSOR_TABLE} (jobUUID, tableName, updatedAt, isBetween)
            VALUES (?, ?, ?, ?)`;
          await connection.run(sql, [jobUUID, table, cursor.updatedAt, Number(cursor.isBetween)]);
        }
      }),

    /** The records of a job that are here, each with its run where it has one. An index holds them, so that no scan is read. */
    async fetchStoredBelow({ table, isOfRun }: QCCollection<RecordBelowJob>, jobUUID: string) {
      const run = isOfRun ? 'jobRunUUID' : "''";
      const sql = `SELECT uuid, ${run} AS run, updatedAt FROM ${table} WHERE jobUUID = ?`;
      return (await select(sql, [jobUUID])).map(({ uuid, run, updatedAt }) => ({
        uuid: String(uuid),
        run: String(run),
        /** Else it was made here, and has not come back from the cloud yet. */
        hasComeDown: Boolean(updatedAt),
      }));
    },

    async fetchSyncedRuns(jobUUIDs: readonly string[]): Promise<string[]> {
      const sql = `SELECT uuid FROM ${QCTable.jobRuns} WHERE isSynced = 1 AND jobUUID ${isInList}`;
      return (await select(sql, [JSON.stringify(jobUUIDs)])).map(({ uuid }) => String(uuid));
    },

    /** For a job of which the cloud has lost something: all of it is to come again. Local changes stay. */
    forgetDownloaded: (jobUUID: string): Promise<void> =>
      access.openDb.transaction(async (connection) => {
        for (const { table } of contentCollections) {
          await connection.run(`DELETE FROM ${table} WHERE isSynced = 1 AND jobUUID = ?`, [jobUUID]);
        }
        await connection.run(`DELETE FROM ${QC_DOWNLOAD_CURSOR_TABLE} WHERE jobUUID = ?`, [jobUUID]);
        await noteManifest(connection, jobUUID, '');
      }),

    /**
     * Stores a job with its runs, once their samples are there: a run without them looks empty, and could be discarded.
     * `gone`: runs that the cloud no longer has.
     */
    completeJob: (
      job: QCJob,
      { runs, gone: goneUUIDs }: { runs: readonly QCJobRun[]; gone: readonly string[] },
      maxUpdatedAt: string,
    ): Promise<void> =>
      access.openDb.transaction(async (connection) => {
        const gone = `SELECT uuid FROM ${QCTable.jobRuns} WHERE isSynced = 1 AND jobUUID = ? AND uuid ${isInList}`;
        const values = [job.uuid, JSON.stringify(goneUUIDs)];
        await connection.run(
          `DELETE FROM ${QCTable.jobRunSteps} WHERE isSynced = 1 AND jobRunUUID IN (${gone})`,
          values,
        );
        await connection.run(`DELETE FROM ${QCTable.jobRuns} WHERE uuid IN (${gone})`, values);
        await writeDownloaded(connection, QCTable.jobRuns, runs.map(rowOfRun));
        await settleRuns(connection, [job.uuid]);
        await writeDownloaded(connection, QCTable.jobs, [rowOfJob(job)]);
        await noteManifest(connection, job.uuid, maxUpdatedAt);
      }),
  };
}
