import type { Database, SqlResult, SqlValue } from '@/platform/database/types';
import { isInList } from '../codec/isInList';
import { type DataStoreEventEmitter, dataStoreEventEmitter } from '../events';
import { NoDatabase } from '../file/NoDatabase';
import { localWrites } from '../localWrites';
import type { TableName } from './TABLE';

/** A row as the sync has uploaded it. */
export interface UploadedRow {
  uuid: string;
  locallyUpdatedAtUnix: number;
}

/** A store keeps its database for life: `DataStore` makes new ones whenever it opens another. */
export class BaseStore {
  constructor(
    readonly db: Database | null = null,
    readonly eventEmitter: DataStoreEventEmitter = dataStoreEventEmitter,
  ) {}

  /** Reads. Nothing without a database. */
  async executeSql(sql: string, params?: readonly SqlValue[]): Promise<SqlResult | undefined> {
    try {
      return await this.db?.run(sql, params);
    } catch (error) {
      if (error instanceof NoDatabase) return undefined;
      throw error;
    }
  }

  /** For whatever writes: it must not pass for done when there is nothing that could keep it. */
  get dbToWrite(): Database {
    if (!this.db) throw new NoDatabase();
    return this.db;
  }

  /**
   * Leaves out what was written since `getAllUnsynced` of the table began: the next sync uploads it. From now on refusals
   * are counted anew, as those of a picture.
   */
  async bulkMarkAsSynced(table: TableName, entries: readonly UploadedRow[]): Promise<void> {
    if (!this.db) return;
    const writes = localWrites(this.db);
    const unchanged = entries.filter(({ uuid }) => !writes.has(table, uuid));
    if (unchanged.length === 0) return;
    await this.db.run(
      `UPDATE ${table} SET isSynced = 1, syncFailCount = 0 WHERE isSynced = 0 AND (uuid, locallyUpdatedAtUnix) IN
        (SELECT value ->> 'uuid', value ->> 'locallyUpdatedAtUnix' FROM json_each(?))`,
      [JSON.stringify(unchanged)],
    );
  }

  /** Rows that the service has refused three times are no longer offered to it. */
  async incrementSyncFailCount(table: TableName, uuids: readonly string[]): Promise<void> {
    if (uuids.length === 0) return;
    await this.dbToWrite.run(
      `UPDATE ${table} SET syncFailCount = COALESCE(syncFailCount, 0) + 1 WHERE uuid ${isInList}`,
      [JSON.stringify(uuids)],
    );
  }
}
