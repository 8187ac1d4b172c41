import { readRows } from '@/datastore/codec/fetchWithQuery';
import { isInList } from '@/datastore/codec/isInList';
import { prepMarkRowsSyncedIfUnchangedStatement } from '@/datastore/codec/statements';
import { QC_JOB_SYNC_STATE_TABLE, QCTable } from '@/datastore/qcTables/QCTable';
import type { SqlRow } from '@/platform/database/types';
import type { QCBaseModel } from '../records/QCBaseModel';
import { settleRuns } from './discardedRuns';
import type { QCAccess, QCTableName } from './QCAccess';
import { contentCollections, type QCCollection } from './qcCollections';
import { RefusedVersions } from './RefusedVersions';
import { writeDownloaded } from './writeRecords';

const isListed = "uuid || ' ' || locallyUpdatedAt IN (SELECT value FROM json_each(?1))";
/** To be given what rests. */
const isWaiting = `isSynced = 0 AND NOT ${isListed}`;

/** What uploads and downloads need. Failures reach the caller. */
export function syncOperations(access: QCAccess) {
  const select = async (sql: string, values?: readonly string[]): Promise<SqlRow[]> =>
    (await access.db?.run(sql, values))?.rows ?? [];

  const refused = new RefusedVersions();

  async function hasAny(condition: string, versions: string): Promise<boolean> {
    const tables = Object.values(QCTable).map(
      (table) => `EXISTS (SELECT 1 FROM ${table} WHERE ${condition})`,
    );
    return (await access.number(`SELECT ${tables.join(' OR ')}`, [versions])) === 1;
  }

  return {
    noteRefused: (records: readonly QCBaseModel[]) => refused.note(records),

    /** Whether anything waits for upload. */
    hasUnsynced: () => hasAny(isWaiting, refused.resting),

    /** Whether the cloud lacks anything that it has refused. */
    hasRefused: () => hasAny(`isSynced = 0 AND ${isListed}`, refused.all),

    /** Records are large: their ids are listed once, and then read a few at a time. */
    async fetchUnsyncedUUIDs(table: QCTableName): Promise<string[]> {
      const rows = await select(`SELECT uuid FROM ${table} WHERE ${isWaiting}`, [refused.resting]);
      return rows.map(({ uuid }) => String(uuid));
    },

    /** Runs whose samples are all in the cloud, or are refused: else a finished run would look there as if it lacked one. */
    async fetchSendableRuns(): Promise<string[]> {
      const waiting = `SELECT jobRunUUID FROM ${QCTable.jobRunSteps} WHERE +jobRunUUID > '' AND ${isWaiting}`;
      const sql = `SELECT uuid FROM ${QCTable.jobRuns} WHERE ${isWaiting} AND uuid NOT IN (${waiting})`;
      return (await select(sql, [refused.resting])).map(({ uuid }) => String(uuid));
    },

    /** Runs of a job of which anything waits for upload. */
    async fetchWaitingRuns(jobUUID: string): Promise<string[]> {
      const sql = `SELECT uuid FROM ${QCTable.jobRuns} WHERE +jobUUID = ?2 AND ${isWaiting}
        UNION SELECT jobRunUUID FROM ${QCTable.jobRunSteps} WHERE +jobUUID = ?2 AND jobRunUUID > '' AND ${isWaiting}`;
      return (await select(sql, [refused.resting, jobUUID])).map(({ uuid }) => String(uuid));
    },

    /** Deleted ones too. */
    async fetchUnsynced<Item extends QCBaseModel>(
      { table, fromDBRow }: QCCollection<Item>,
      uuids: readonly string[],
    ): Promise<Item[]> {
      const sql = `SELECT * FROM ${table} WHERE isSynced = 0 AND uuid ${isInList}`;
      return readRows(await select(sql, [JSON.stringify(uuids)]), fromDBRow);
    },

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

    /** Has records come down as the cloud has them, in the place of changes that it doesn't take. */
    async dropChanges(table: QCTableName, uuids: readonly string[]): Promise<void> {
      const ids = JSON.stringify(uuids);
      const jobUUID = table === QCTable.jobs ? 'uuid' : 'jobUUID';
      await access.db?.transaction(async ({ run }) => {
        await run(
          `DELETE FROM ${QC_JOB_SYNC_STATE_TABLE} WHERE jobUUID IN (SELECT ${jobUUID} FROM ${table} WHERE uuid ${isInList})`,
          [ids],
        );
        // Jobs and runs come whole. Of what lies below them only what is new, or missing here.
        if (!contentCollections.some((collection) => collection.table === table)) return;
        await run(`DELETE FROM ${table} WHERE updatedAt > '' AND uuid ${isInList}`, [ids]);
      });
    },

    async fetchDeletedJobUUIDs(): Promise<string[]> {
      const rows = await select(`SELECT uuid FROM ${QCTable.jobs} WHERE isDeleted = 1`);
      return rows.map(({ uuid }) => String(uuid));
    },

    /** Stores what came from the cloud, except over changes that wait for upload. */
    bulkInsertOrReplace: async <Item extends QCBaseModel>(
      { table, toRow }: QCCollection<Item>,
      records: readonly Item[],
    ): Promise<void> =>
      access.db?.transaction((connection) => writeDownloaded(connection, table, records.map(toRow))),

    settleRuns: async (jobUUIDs: readonly string[]): Promise<void> =>
      access.db?.transaction((connection) => settleRuns(connection, jobUUIDs)),
  };
}
