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
  for (const table of tablesBelow) await connection.run(`DELETE FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
  await connection.run(`DELETE FROM ${QCTable.jobs} WHERE uuid = ?`, [jobUUID]);
  for (const table of [QC_JOB_SYNC_STATE_TABLE, QC_DOWNLOAD_CURSOR_TABLE, QC_SHARED_RECORDS_TABLE]) {
    await connection.run(`DELETE FROM ${table} WHERE jobUUID = ?`, [jobUUID]);
  }
}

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
