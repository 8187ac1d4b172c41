import { prepInsertStatement, prepUpsertStatement } from './codec/statements';
import type { SyncedRecord } from './codec/syncedRows';
import { type Page, SyncedStore } from './SyncedStore';

/** What the history lists: records that belong to no folder. */
export abstract class HistoryStore<Item extends SyncedRecord> extends SyncedStore<Item> {
  protected abstract announce(): void;
  /** Brings the record's own times and flags in line with the user's change. */
  protected beforeInsert(_item: Item): void {}
  protected beforeReplace(_item: Item): void {}

  readonly getAll = (page: Page = {}): Promise<Item[]> => this.selectPage(page);

  readonly getByUuid = async (uuid: string): Promise<Item | null> =>
    (await this.selectPage({ take: 1 }, 'uuid = ?', [uuid]))[0] ?? null;

  /** Fails when the record is there already. */
  readonly insert = async (item: Item): Promise<void> => {
    this.beforeInsert(item);
    const statement = prepInsertStatement(this.table, this.toRow(item));
    await this.write({ uuids: [item.uuid], statement });
    this.announce();
  };

  readonly insertOrReplace = async (item: Item): Promise<void> => {
    this.beforeReplace(item);
    const statement = prepUpsertStatement(this.table, this.toRow(item));
    await this.write({ uuids: [item.uuid], statement });
    this.announce();
  };

  /** The download is silent, since it announces what it has saved itself. */
  readonly bulkInsertOrReplace = async (items: readonly Item[], { silent = false } = {}): Promise<void> => {
    if (items.length === 0) return;
    await this.bulkWrite(items);
    if (!silent) this.announce();
  };

  readonly markAsDeleted = async (items: readonly Item[]): Promise<void> => {
    await this.softDelete(items.map(({ uuid }) => uuid));
    this.announce();
  };

  readonly markAllAsDeleted = async (): Promise<void> => {
    await this.softDeleteAll();
    this.announce();
  };
}
