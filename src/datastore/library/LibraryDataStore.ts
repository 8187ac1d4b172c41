import { nowISO } from '@/i18n/dates';
import type { Database, SqlRow, SqlValue } from '@/platform/database.types';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { safeFileName } from '@/platform/storage/safeFileName';
import { createTurns } from '@/platform/storage/turns';
import { bulkInsertOrReplaceCreator } from '../codec/bulkInsertOrReplaceCreator';
import { isInList } from '../codec/isInList';
import { prepUpsertStatement } from '../codec/statements';
import { AccountDatabase } from '../file/AccountDatabase';
import type { DatabaseFile } from '../file/databaseFile';
import { NoDatabase } from '../file/NoDatabase';
import { LibraryProduct } from './LibraryProduct';
import { migrate } from './libraryStoreMigration';
import { type ProductGroup, readProductGroup } from './ProductGroup';
import { findIdsStatement, type ProductQuery } from './productQuery';
import { toProductRow } from './productRows';

/** Before every change of a library: February 2001. */
const floorTime = () => new Date(2001, 1).toISOString();

const productColumns = { key: 'dbid', isSynced: 'is_synced' };

const libraryFile = (email: string): DatabaseFile => ({
  path: `${files.documents}/${safeFileName(`qp-${email}.db`)}`,
  prepare: migrate,
});

const toGroups = (rows: readonly SqlRow[]): ProductGroup[] =>
  rows.flatMap(({ json }) => readProductGroup(JSON.parse(String(json))) ?? []);

const toProduct = ({ json }: SqlRow) => new LibraryProduct(JSON.parse(String(json)));

/**
 * The product libraries of the signed-in account, in a file of their own. Without it reading finds nothing, and writing
 * fails.
 */
class LibraryStore {
  private readonly file = new AccountDatabase({ fileOf: libraryFile });
  private readonly boundsInTurn = createTurns();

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

  /** What waits for upload, the oldest change first, without what was measured for libraries that are gone. */
  getUnsyncedProducts(): Promise<LibraryProduct[]> {
    return this.readUnsynced('product_group_id IN (SELECT dbid FROM ProductGroups)');
  }

  /** What waits for upload to libraries that are gone. */
  getOrphanedProducts(): Promise<LibraryProduct[]> {
    return this.readUnsynced('product_group_id NOT IN (SELECT dbid FROM ProductGroups)');
  }

  /** How many products of each library wait for upload. */
  async getWaitingCounts(): Promise<ReadonlyMap<string, number>> {
    const rows = await this.read(
      'SELECT product_group_id, count(*) AS count FROM Products WHERE is_synced = 0 GROUP BY product_group_id',
    );
    return new Map(rows.map(({ product_group_id, count }) => [String(product_group_id), Number(count)]));
  }

  /** Products as they came from the service. Those with a change of this device keep it. */
  async saveProducts(groupId: string, documents: readonly object[]): Promise<void> {
    const toRow = (document: object) => toProductRow(document, groupId, true);
    const options = { preserveUnsynced: true, columns: productColumns };
    await bulkInsertOrReplaceCreator(this.dbToWrite, 'Products', toRow, 75, options)(documents);
  }

  /** A change by the user, to be uploaded. Places that still wait for their colour are left out. */
  async saveProduct(product: LibraryProduct): Promise<void> {
    product.updated_at = nowISO();
    const stored = product.withoutBlankDetails();
    const row = toProductRow(stored, stored.productGroupID(), false);
    await this.dbToWrite.run(...prepUpsertStatement('Products', row, productColumns.key));
  }

  markAsSynced(products: readonly LibraryProduct[]): Promise<void> {
    return this.writeUnchanged('UPDATE Products SET is_synced = 1', products);
  }

  /** For products whose library is gone, once there is nothing more to send. */
  forgetProducts(products: readonly LibraryProduct[]): Promise<void> {
    return this.writeUnchanged('DELETE FROM Products', products);
  }

  async deleteProducts(dbids: readonly string[]): Promise<void> {
    await this.dbToWrite.run(`DELETE FROM Products WHERE dbid ${isInList}`, [JSON.stringify(dbids)]);
  }

  /** What waits for upload stays. */
  async deleteProductsInProductGroup(groupId: string): Promise<void> {
    await this.dbToWrite.transaction(async (transaction) => {
      await transaction.run('DELETE FROM Products WHERE product_group_id = ? AND is_synced = 1', [groupId]);
      await transaction.run('DELETE FROM Downloads WHERE product_group_id = ?', [groupId]);
    });
  }

  /** From when on a library's products are to be asked for, by what is stored of it. */
  async getGroupsLastUpdated(groupId: string): Promise<string> {
    const { db } = this;
    try {
      const marker = `${groupId}_9.6.2020_fix`;
      if (!(await keyValue.get(marker))) {
        await keyValue.set(marker, '{ msg: "OK"}');
        return floorTime();
      }
      const found = await db?.run(
        `SELECT updated_at FROM Products WHERE product_group_id = ? AND is_synced = 1
          ORDER BY DATETIME(updated_at) DESC, updated_at DESC LIMIT 1`,
        [groupId],
      );
      return String(found?.rows[0]?.updated_at ?? floorTime());
    } catch {
      return floorTime();
    }
  }

  /**
   * From when on the next download has to ask. The time is kept until a download has ended well: what an unfinished one
   * has stored says nothing about the rest, nor does a product with this device's time.
   */
  async keepLowerBound(groupId: string): Promise<string> {
    const db = this.dbToWrite;
    return this.boundsInTurn(async () => {
      const sql = 'SELECT updated_after FROM Downloads WHERE product_group_id = ?';
      const { rows } = await db.run(sql, [groupId]);
      if (rows.length > 0) return String(rows[0].updated_after);
      const bound = await this.getGroupsLastUpdated(groupId);
      await db.run('INSERT INTO Downloads VALUES (?, ?)', [groupId, bound]);
      return bound;
    });
  }

  async forgetLowerBound(groupId: string): Promise<void> {
    await this.dbToWrite.run('DELETE FROM Downloads WHERE product_group_id = ?', [groupId]);
  }

  /** Not for whoever signs in next, until their own file takes its place. */
  private get db(): Database | null {
    return this.file.isOfSession ? this.file.current : null;
  }

  private async readUnsynced(condition: string): Promise<LibraryProduct[]> {
    const rows = await this.read(
      `SELECT json FROM Products WHERE is_synced = 0 AND ${condition} ORDER BY DATETIME(updated_at)`,
    );
    return rows.map(toProduct);
  }

  /** Leaves out what was changed since it was read: that is yet to be uploaded. */
  private async writeUnchanged(statement: string, products: readonly LibraryProduct[]): Promise<void> {
    await this.dbToWrite.transaction(async (transaction) => {
      for (const { dbid, updated_at = null } of products) {
        await transaction.run(`${statement} WHERE dbid = ? AND updated_at IS ?`, [dbid, updated_at]);
      }
    });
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
