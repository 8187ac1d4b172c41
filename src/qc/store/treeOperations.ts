import { isInList } from '@/datastore/codec/isInList';
import { QC_JOB_SYNC_STATE_TABLE, QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlConnection } from '@/platform/database.types';
import type { QCBaseModel } from '../records/QCBaseModel';
import type { QCJob } from '../records/QCJob';
import { changedNow, type QCAccess, type QCTableName } from './QCAccess';
import { collectionsBelowJobs, type QCCollection, type RecordBelowJob } from './qcCollections';
import { rowOfJob } from './rows';
import { writeDownloaded } from './writeRecords';

export interface JobTree {
  job: QCJob;
  /** A collection that isn't named has no records. */
  below: ReadonlyMap<QCCollection<RecordBelowJob>, readonly RecordBelowJob[]>;
}

/** A record as far as sharing needs it. */
export interface OwnedRecord {
  uuid: string;
  owner: string;
}

const tablesBelow = collectionsBelowJobs.map(({ table }) => table);

const unsyncedIn = (table: QCTableName, column: string) =>
  `EXISTS (SELECT 1 FROM ${table} WHERE ${column} = ?1 AND isSynced = 0)`;
const unsyncedInTree = [
  unsyncedIn(QCTable.jobs, 'uuid'),
  ...tablesBelow.map((table) => unsyncedIn(table, 'jobUUID')),
].join(' OR ');

async function hasUnsynced(connection: SqlConnection, jobUUID: string): Promise<boolean> {
  const { rows } = await connection.run(`SELECT ${unsyncedInTree} AS found`, [jobUUID]);
  return rows[0].found === 1;
}

/** Of the samples an index holds them, so that no scan is read. */
async function versionsOf(connection: SqlConnection, table: QCTableName, jobUUID: string) {
  const { rows } = await connection.run(`SELECT uuid, updatedAt FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
  return new Map(rows.map(({ uuid, updatedAt }) => [uuid, updatedAt]));
}

async function deleteTree(connection: SqlConnection, jobUUID: string): Promise<void> {
  for (const table of tablesBelow) await connection.run(`DELETE FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
  await connection.run(`DELETE FROM ${QCTable.jobs} WHERE uuid = ?`, [jobUUID]);
  await connection.run(`DELETE FROM ${QC_JOB_SYNC_STATE_TABLE} WHERE jobUUID = ?`, [jobUUID]);
}

/** On a job with all that lies below it. Failures reach the caller, unlike those of single records. */
export function treeOperations(access: QCAccess) {
  const open = () => {
    if (!access.db) throw new Error('[QCSTORE] There is no open database');
    return access.db;
  };

  return {
    jobSubtreeHasDirtyRows: async (jobUUID: string) => hasUnsynced(open(), jobUUID),

    /**
     * Stores a job as the cloud has it. Rows that the cloud no longer has go; local changes stay. Only what differs is
     * written, as samples are large.
     */
    async replaceJobSubtree({
      job,
      below,
      manifestMaxUpdatedAt,
    }: JobTree & { manifestMaxUpdatedAt: string }): Promise<void> {
      await open().transaction(async (connection) => {
        for (const collection of collectionsBelowJobs) {
          const { table, toRow } = collection;
          const records = below.get(collection) ?? [];
          const versions = await versionsOf(connection, table, job.uuid);
          const isNew = ({ uuid, updatedAt }: QCBaseModel) => !updatedAt || versions.get(uuid) !== updatedAt;
          await writeDownloaded(connection, table, records.filter(isNew).map(toRow));
          for (const { uuid } of records) versions.delete(uuid);
          await connection.run(`DELETE FROM ${table} WHERE isSynced = 1 AND uuid ${isInList}`, [
            JSON.stringify([...versions.keys()]),
          ]);
        }
        await writeDownloaded(connection, QCTable.jobs, [rowOfJob(job)]);
        await connection.run(
          `INSERT OR REPLACE INTO ${QC_JOB_SYNC_STATE_TABLE} (jobUUID, maxUpdatedAt, lastSyncedAt) VALUES (?, ?, ?)`,
          [job.uuid, manifestMaxUpdatedAt, Date.now()],
        );
      });
    },

    /** From this phone alone. */
    deleteJobTreeLocal: async (jobUUID: string): Promise<void> =>
      open().transaction((connection) => deleteTree(connection, jobUUID)),

    /** Leaves a job alone of which something still has to go up. Answers whether it is gone. */
    deleteSyncedJobTree: async (jobUUID: string): Promise<boolean> =>
      open().transaction(async (connection) => {
        if (await hasUnsynced(connection, jobUUID)) return false;
        await deleteTree(connection, jobUUID);
        return true;
      }),

    /**
     * Has the job uploaded, with what the cloud never had of it. `isWhole`: with all that lies below it, for services
     * that give a new member only what has changed since.
     */
    async touchAll(jobUUID: string, { isWhole = false } = {}): Promise<void> {
      const { isSynced, locallyUpdatedAt } = changedNow();
      const touched = 'SET isSynced = ?, locallyUpdatedAt = ? WHERE isDeleted = 0 AND';
      const isNew = isWhole ? '' : "coalesce(updatedAt, '') = '' AND";
      await open().transaction(async (connection) => {
        await connection.run(`UPDATE ${QCTable.jobs} ${touched} uuid = ?`, [
          isSynced,
          locallyUpdatedAt,
          jobUUID,
        ]);
        for (const table of tablesBelow) {
          await connection.run(`UPDATE ${table} ${touched} ${isNew} jobUUID = ?`, [
            isSynced,
            locallyUpdatedAt,
            jobUUID,
          ]);
        }
      });
    },

    /** Has a record uploaded again. */
    touch: ({ table, uuid }: { table: QCTableName; uuid: string }) => access.update(table, uuid, {}),

    /** The live records below a job, without their contents. */
    async fetchOwnedRecords(table: QCTableName, jobUUID: string): Promise<OwnedRecord[]> {
      const column = table === QCTable.jobs ? 'uuid' : 'jobUUID';
      const { rows } = await open().run(
        `SELECT uuid, owner FROM ${table} WHERE isDeleted = 0 AND ${column} = ? ORDER BY sortOrder`,
        [jobUUID],
      );
      return rows.map(({ uuid, owner }) => ({ uuid: String(uuid), owner: String(owner ?? '') }));
    },
  };
}
