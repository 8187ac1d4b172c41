import { prepInsertStatement } from '../codec/statements';
import { type Page, type StoredRecord, SyncedStore } from './SyncedStore';

/** What the history lists: records that belong to no folder. */
export abstract class HistoryStore<Item extends StoredRecord> extends SyncedStore<Item> {
  protected abstract announce(): void;
  /** Brings the record's own flags in line with the user's change. */
  protected beforeInsert(_item: Item): void {}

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

  protected announceReplaced(): void {
    this.announce();
  }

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
