import { fetchWithQuery } from '@/datastore/codec/fetchWithQuery';
import { prepUpdateStatement, type Statement } from '@/datastore/codec/statements';
import { dataStoreEventEmitter } from '@/datastore/events';
import type { QCTable } from '@/datastore/qcTables/QCTable';
import type { Database, SqlRow, SqlValue } from '@/platform/database/types';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { isLive } from './isLive';

export type QCTableName = (typeof QCTable)[keyof typeof QCTable];

/** What makes the sync upload a row. */
export const changedNow = () => ({ isSynced: 0, locallyUpdatedAt: cloudNow() });

/** How the operations on all tables reach one database. Reads find nothing and writes answer false when they fail. */
export class QCAccess {
  constructor(readonly db: Database | null) {}

  /** For what must not fail unseen. */
  get openDb(): Database {
    if (!this.db) throw new Error('[QCSTORE] There is no open database');
    return this.db;
  }

  read<Item extends { uuid: string }>(
    toItem: (row: SqlRow) => Item,
    sql: string,
    values?: readonly SqlValue[],
  ): Promise<Item[]> {
    return fetchWithQuery(this.db, toItem, sql, values);
  }

  async number(sql: string, values?: readonly SqlValue[]): Promise<number> {
    const found = await this.db?.run(sql, values).catch(() => undefined);
    return Number(Object.values(found?.rows[0] ?? {})[0] ?? 0);
  }

  /** Whether a row now has what was written. */
  async write([sql, values]: Statement): Promise<boolean> {
    const result = await this.db?.run(sql, values).catch(() => undefined);
    return (result?.changes ?? 0) > 0;
  }

  /** A change by the user, which goes up to the cloud. */
  async update(table: QCTableName, uuid: string, changes: SqlRow): Promise<boolean> {
    const isStored = await this.touch(table, uuid, changes);
    if (isStored) this.announce();
    return isStored;
  }

  /** Has a record uploaded by the next pass of the sync, whenever that comes. A deleted one takes no changes. */
  touch(table: QCTableName, uuid: string, changes: SqlRow = {}): Promise<boolean> {
    const [update, values] = prepUpdateStatement(table, uuid, { ...changes, ...changedNow() });
    return this.write([`${update} AND ${isLive(table)}`, values]);
  }

  /** To be called after each change by the user. It names the jobs of which records were made, finished or discarded. */
  announce(...jobUUIDs: string[]): void {
    dataStoreEventEmitter.emit('qc_changed', jobUUIDs);
  }

  /** What this phone alone keeps, such as a colour that was worked out. */
  remember(table: QCTableName, uuid: string, changes: SqlRow): Promise<boolean> {
    return this.write(prepUpdateStatement(table, uuid, changes));
  }
}
