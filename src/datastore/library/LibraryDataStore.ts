import type { Database, SqlRow, SqlValue } from '@/platform/database/types';
import { files } from '@/platform/files';
import { safeFileName } from '@/platform/storage/safeFileName';
import { isInList } from '../codec/isInList';
import { prepUpsertStatement } from '../codec/statements';
import { AccountDatabase } from '../file/AccountDatabase';
import type { DatabaseFile } from '../file/databaseFile';
import { NoDatabase } from '../file/NoDatabase';
import { lookAtPauses, type Pause } from '../sync/lostTimes';
import type { ColorStep } from './colorSteps';
import { LibraryProduct } from './LibraryProduct';
import { migrate } from './libraryStoreMigration';
import { forgetSettledSteps, saveChange, saveVersions } from './mergedProducts';
import { type ProductGroup, readProductGroup } from './ProductGroup';
import { findIdsStatement, type ProductQuery } from './productQuery';
import { returnLostProducts } from './returnLostProducts';

/** Before every change of a library: February 2001. */
const floorTime = () => new Date(2001, 1).toISOString();

const libraryFile = (email: string): DatabaseFile => ({
  path: `${files.documents}/${safeFileName(`qp-${email}.db`)}`,
  prepare: migrate,
});

const toGroups = (rows: readonly SqlRow[]): ProductGroup[] =>
  rows.flatMap(({ json }) => readProductGroup(JSON.parse(String(json))) ?? []);

const toProduct = ({ json }: SqlRow) => new LibraryProduct(JSON.parse(String(json)));

/** With a change of this device that the cloud lacks. */
export interface WaitingProduct {
  dbid: string;
  updatedAt: string;
  groupId: string;
}

/** How far a library is known, by the times of the service. */
interface KnownTimes {
  /** The products that are stored have all changes up to then. */
  changesUntil: string;
  /** All products are stored as they were then, or later. */
  allUntil: string;
}

/**
 * The product libraries of the signed-in account, in a file of their own. Without it reading finds nothing, and writing
 * fails.
 */
class LibraryStore {
  private readonly file = new AccountDatabase({ fileOf: libraryFile });

  /** Opens the account's file in the place of the one before. Fails when its tables can't be read or made. */
  startAndInit(email: string): Promise<void> {
    return this.file.start(email);
  }

  /** Whether the account's file could not be opened; another start may succeed. */
  get isUnreadable(): boolean {
    return this.file.hasFailed;
  }

  closeDatabase(): Promise<void> {
    return this.file.close();
  }

  /** For an account that exists no more. */
  deleteAccountData(email: string): Promise<void> {
    return this.file.delete(email);
  }

  async getProductGroup(dbid: string): Promise<ProductGroup | null> {
    const rows = await this.read('SELECT json FROM ProductGroups WHERE dbid = ?', [dbid]);
    return toGroups(rows)[0] ?? null;
  }

  /** The one that was changed last comes first. */
  async getAllProductGroups(): Promise<ProductGroup[]> {
    return toGroups(await this.read('SELECT json FROM ProductGroups ORDER BY DATETIME(updated_at) DESC'));
  }

  /** Their products stay. */
  async deleteProductGroups(dbids: readonly string[]): Promise<void> {
    await this.dbToWrite.run(`DELETE FROM ProductGroups WHERE dbid ${isInList}`, [JSON.stringify(dbids)]);
  }

  /** As it came from the service. */
  async saveProductGroup(group: ProductGroup): Promise<void> {
    const { dbid, created_at = null, updated_at = null } = group;
    const row = { dbid, created_at, updated_at, is_synced: 1, json: JSON.stringify(group) };
    await this.dbToWrite.run(...prepUpsertStatement('ProductGroups', row, 'dbid'));
  }

  /** All products that a query finds, in their order. */
  async getProductIds(query: ProductQuery): Promise<string[]> {
    const rows = await this.read(...findIdsStatement(query));
    return rows.map(({ dbid }) => String(dbid));
  }

  /** In the order of the ids, without those that are gone. They are large: ask for a hundred at a time. */
  async getProducts(ids: readonly string[]): Promise<LibraryProduct[]> {
    const rows = await this.read(`SELECT dbid, json FROM Products WHERE dbid ${isInList}`, [
      JSON.stringify(ids),
    ]);
    const rowOf = new Map(rows.map((row) => [row.dbid, row]));
    return ids.flatMap((id) => {
      const row = rowOf.get(id);
      return row ? toProduct(row) : [];
    });
  }

  /** The oldest change first. */
  async getWaitingProducts(groupId?: string): Promise<WaitingProduct[]> {
    const rows = await this.read(
      `SELECT dbid, updated_at, product_group_id FROM Products
        WHERE is_synced = 0 AND product_group_id = ifnull(?, product_group_id) ORDER BY DATETIME(updated_at)`,
      [groupId ?? null],
    );
    return rows.map(({ dbid, updated_at, product_group_id }) => ({
      dbid: String(dbid),
      updatedAt: String(updated_at),
      groupId: String(product_group_id),
    }));
  }

  /**
   * Products as they came from the service, all or none. What this device has changed in them stays. Answers whether
   * others have changed any.
   */
  saveProducts(groupId: string, documents: readonly object[]): Promise<boolean> {
    return this.dbToWrite.transaction((transaction) => saveVersions(transaction, groupId, documents));
  }

  /** A change by the user of a product that is on the screen. Answers the product as it is by now. */
  saveChange(shown: LibraryProduct, step: ColorStep): Promise<LibraryProduct> {
    return this.dbToWrite.transaction((transaction) => saveChange(transaction, shown, step));
  }

  /** To be called with the pauses that the cloud names, before anything comes down. */
  returnLost(pauses: readonly Pause[]): Promise<boolean> {
    return lookAtPauses(this.dbToWrite, pauses, returnLostProducts);
  }

  /** For products whose library is gone. What was changed meanwhile stays. */
  async forgetProducts(products: readonly WaitingProduct[]): Promise<void> {
    await this.dbToWrite.transaction(async (transaction) => {
      for (const { dbid, updatedAt } of products) {
        await transaction.run('DELETE FROM Products WHERE dbid = ? AND updated_at = ?', [dbid, updatedAt]);
      }
    });
  }

  async deleteProducts(dbids: readonly string[]): Promise<void> {
    await this.dbToWrite.run(`DELETE FROM Products WHERE dbid ${isInList}`, [JSON.stringify(dbids)]);
  }

  /** What waits for upload stays. */
  async deleteProductsInProductGroup(groupId: string): Promise<void> {
    await this.dbToWrite.transaction(async (transaction) => {
      await transaction.run('DELETE FROM Products WHERE product_group_id = ? AND is_synced = 1', [groupId]);
      await transaction.run('DELETE FROM KnownTimes WHERE product_group_id = ?', [groupId]);
    });
  }

  /** For a library of which nothing is stored yet, the group is as the service described it before its products come. */
  async getKnownTimes({ dbid, updated_at }: Pick<ProductGroup, 'dbid' | 'updated_at'>): Promise<KnownTimes> {
    const db = this.dbToWrite;
    // Former versions of the app have left products without a time.
    await db.run(
      `INSERT OR IGNORE INTO KnownTimes
        SELECT ?1, iif(EXISTS (SELECT 1 FROM Products WHERE product_group_id = ?1), ?2, ?3), ?2`,
      [dbid, floorTime(), updated_at ?? floorTime()],
    );
    const { rows } = await db.run('SELECT * FROM KnownTimes WHERE product_group_id = ?', [dbid]);
    return { changesUntil: String(rows[0].changes_until), allUntil: String(rows[0].all_until) };
  }

  /** Whether all products of a library have come. */
  async isWhole(groupId: string): Promise<boolean> {
    const rows = await this.read(
      'SELECT 1 FROM KnownTimes WHERE product_group_id = ? AND all_until = changes_until',
      [groupId],
    );
    return rows.length > 0;
  }

  /** `askedAt`: when a download that has come to its end began, by the time of the service. */
  async saveKnownTimes(
    groupId: string,
    { changesUntil, allUntil }: KnownTimes,
    askedAt?: number,
  ): Promise<void> {
    await this.dbToWrite.transaction(async (transaction) => {
      const row = { product_group_id: groupId, changes_until: changesUntil, all_until: allUntil };
      await transaction.run(...prepUpsertStatement('KnownTimes', row, 'product_group_id'));
      if (askedAt !== undefined) await forgetSettledSteps(transaction, groupId, askedAt);
    });
  }

  /** The stored products that were changed at one time, which is given with each id. */
  async getVersions(groupId: string, updatedAt: string): Promise<Map<string, string>> {
    const rows = await this.read('SELECT dbid FROM Products WHERE product_group_id = ? AND updated_at = ?', [
      groupId,
      updatedAt,
    ]);
    return new Map(rows.map(({ dbid }) => [String(dbid), updatedAt]));
  }

  /** Not for whoever signs in next, until their own file takes its place. */
  private get db(): Database | null {
    return this.file.isOfSession ? this.file.current : null;
  }

  private async read(sql: string, values?: readonly SqlValue[]): Promise<SqlRow[]> {
    try {
      return (await this.db?.run(sql, values))?.rows ?? [];
    } catch (error) {
      if (error instanceof NoDatabase) return [];
      throw error;
    }
  }

  private get dbToWrite(): Database {
    const { db } = this;
    if (!db) throw new NoDatabase();
    return db;
  }
}

export const LibraryDataStore = new LibraryStore();
