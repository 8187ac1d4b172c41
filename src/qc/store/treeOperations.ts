import {
  QC_DOWNLOAD_CURSOR_TABLE,
  QC_JOB_SYNC_STATE_TABLE,
  QC_SHARED_RECORDS_TABLE,
  QCTable,
} from '@/datastore/qcTables/QCTable';
import { toList } from '@/lib/json';
import type { SqlConnection } from '@/platform/database/types';
import { isLive } from './isLive';
import { changedNow, type QCAccess, type QCTableName } from './QCAccess';
import { collectionsBelowJobs } from './qcCollections';

/** A record as far as sharing needs it. */
export interface OwnedRecord {
  uuid: string;
  owner: string;
  /** It was made here, and has not come back from the cloud yet. */
  isNew: boolean;
}

const tablesBelow = collectionsBelowJobs.map(({ table }) => table);
/** What the phone notes of these records. */
const notesBelow = [QC_DOWNLOAD_CURSOR_TABLE, QC_SHARED_RECORDS_TABLE];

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

async function deleteTree(connection: SqlConnection, jobUUID: string): Promise<void> {
  for (const table of [...tablesBelow, ...notesBelow, QC_JOB_SYNC_STATE_TABLE]) {
    await connection.run(`DELETE FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
  }
  await connection.run(`DELETE FROM ${QCTable.jobs} WHERE uuid = ?`, [jobUUID]);
}

/** The deletion has gone up, or has come from there. */
const isDeletedInCloud = 'isDeleted = 1 AND isSynced = 1';

/** Samples have up to 200 KB, and pages wait for the database meanwhile. */
const removedAtOnce = 20;

/** On a job with all that lies below it. Failures reach the caller, unlike those of single records. */
export function treeOperations(access: QCAccess) {
  return {
    jobSubtreeHasDirtyRows: async (jobUUID: string) => hasUnsynced(access.openDb, jobUUID),

    /** From this phone alone. */
    deleteJobTreeLocal: async (jobUUID: string): Promise<void> =>
      access.openDb.transaction((connection) => deleteTree(connection, jobUUID)),

    /** Leaves a job alone of which something still has to go up. Answers whether it is gone. */
    deleteSyncedJobTree: async (jobUUID: string): Promise<boolean> =>
      access.openDb.transaction(async (connection) => {
        if (await hasUnsynced(connection, jobUUID)) return false;
        await deleteTree(connection, jobUUID);
        return true;
      }),

    /** Deleted jobs of which the phone still has more than their own rows. */
    async fetchFilledDeletedJobs(): Promise<string[]> {
      const isFilled = tablesBelow.map((table) => `EXISTS (SELECT 1 FROM ${table} WHERE jobUUID = job.uuid)`);
      const sql = `SELECT uuid FROM ${QCTable.jobs} job WHERE ${isDeletedInCloud} AND (${isFilled.join(' OR ')})`;
      return (await access.openDb.run(sql)).rows.map(({ uuid }) => String(uuid));
    },

    /**
     * Removes some of what lies below a deleted job, unless anything of it has to go up. Its own row stays: without that all
     * would come down again, and nobody could tell a cloud that has lost the deletion. Answers whether there may be more.
     */
    emptyDeletedJob: async (jobUUID: string): Promise<boolean> =>
      access.openDb.transaction(async (connection) => {
        const isDeleted = `SELECT 1 FROM ${QCTable.jobs} WHERE uuid = ? AND ${isDeletedInCloud}`;
        if ((await connection.run(isDeleted, [jobUUID])).rows.length === 0) return false;
        if (await hasUnsynced(connection, jobUUID)) return false;
        for (const table of notesBelow)
          await connection.run(`DELETE FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
        for (const table of tablesBelow) {
          const some = `SELECT uuid FROM ${table} WHERE jobUUID = ? LIMIT ${removedAtOnce}`;
          const { changes } = await connection.run(`DELETE FROM ${table} WHERE uuid IN (${some})`, [jobUUID]);
          if (changes > 0) return true;
        }
        return false;
      }),

    /**
     * Has the job uploaded, with what the cloud never had of it. `isWhole`: with all that lies below it, for services
     * that give a new member only what has changed since.
     */
    async touchAll(jobUUID: string, { isWhole = false } = {}): Promise<void> {
      const { isSynced, locallyUpdatedAt } = changedNow();
      const touch = (table: QCTableName) =>
        `UPDATE ${table} SET isSynced = ?, locallyUpdatedAt = ? WHERE ${isLive(table)} AND`;
      const isNew = isWhole ? '' : "coalesce(updatedAt, '') = '' AND";
      await access.openDb.transaction(async (connection) => {
        await connection.run(`${touch(QCTable.jobs)} uuid = ?`, [isSynced, locallyUpdatedAt, jobUUID]);
        for (const table of tablesBelow) {
          await connection.run(`${touch(table)} ${isNew} jobUUID = ?`, [isSynced, locallyUpdatedAt, jobUUID]);
        }
      });
    },

    /** Has a record uploaded again. */
    touch: ({ table, uuid }: { table: QCTableName; uuid: string }) => access.touch(table, uuid),

    /** The live records below a job, without their contents. */
    async fetchOwnedRecords(table: QCTableName, jobUUID: string): Promise<OwnedRecord[]> {
      const column = table === QCTable.jobs ? 'uuid' : 'jobUUID';
      const { rows } = await access.openDb.run(
        `SELECT uuid, owner, coalesce(updatedAt, '') = '' AS isNew FROM ${table} WHERE ${isLive(table)} AND ${column} = ? ORDER BY sortOrder`,
        [jobUUID],
      );
      return rows.map(({ uuid, owner, isNew }) => ({
        uuid: String(uuid),
        owner: String(owner ?? ''),
        isNew: isNew === 1,
      }));
    },

    /** What lay below the job when these were its members and all of it had got their shares. */
    async fetchSharedRecords(jobUUID: string, members: string): Promise<Set<string> | undefined> {
      const sql = `SELECT uuids FROM ${QC_SHARED_RECORDS_TABLE} WHERE jobUUID = ? AND members = ?`;
      const [found] = (await access.openDb.run(sql, [jobUUID, members])).rows;
      return found && new Set(toList(JSON.parse(String(found.uuids))).map(String));
    },

    async noteSharedRecords(jobUUID: string, members: string, uuids: ReadonlySet<string>): Promise<void> {
      const sql = `INSERT OR REPLACE INTO ${QC_SHARED_RECORDS_TABLE} (jobUUID, members, uuids) VALUES (?, ?, ?)`;
      await access.openDb.run(sql, [jobUUID, members, JSON.stringify([...uuids])]);
    },
  };
}
