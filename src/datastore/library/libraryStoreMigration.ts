import type { Database, SqlConnection } from '@/platform/database/types';
import { hasVersionTable, writeVersion } from '../schema/version';

async function createTables(transaction: SqlConnection): Promise<void> {
  await transaction.run('DROP TABLE IF EXISTS ProductGroups');
  await transaction.run('DROP TABLE IF EXISTS Products');
  await transaction.run(
    'CREATE TABLE IF NOT EXISTS Version (id INTEGER PRIMARY KEY NOT NULL, versionNum REAL)',
  );
  await writeVersion(transaction, 1);
  await transaction.run(
    `CREATE TABLE ProductGroups (dbid TEXT PRIMARY KEY NOT NULL, created_at TEXT, updated_at TEXT,
      is_synced INTEGER, json TEXT)`,
  );
  await transaction.run(
    `CREATE TABLE Products (dbid TEXT PRIMARY KEY NOT NULL, created_at TEXT, updated_at TEXT, is_synced INTEGER,
      json TEXT, brightness INTEGER, code TEXT, hue INTEGER, name TEXT, saturation INTEGER, vendor_order TEXT,
      composition_detail_count INTEGER, product_group_id TEXT,
      FOREIGN KEY (product_group_id) REFERENCES ProductGroups (dbid))`,
  );
}

/** Older files lack them, and do without a new version. */
async function createAids(transaction: SqlConnection): Promise<void> {
  // What lists are sorted and searched by lies in the rows behind 7 KB of JSON each.
  await transaction.run(
    `CREATE INDEX IF NOT EXISTS ProductsOfGroup ON Products (product_group_id, is_synced,
      composition_detail_count, updated_at, created_at, name, code, vendor_order, dbid)`,
  );
  await transaction.run(
    `CREATE TABLE IF NOT EXISTS KnownTimes (product_group_id TEXT PRIMARY KEY NOT NULL, changes_until TEXT NOT NULL,
      all_until TEXT NOT NULL)`,
  );
  await transaction.run(
    'CREATE TABLE IF NOT EXISTS Steps (dbid TEXT PRIMARY KEY NOT NULL, steps TEXT NOT NULL)',
  );
  await transaction.run(
    `CREATE TRIGGER IF NOT EXISTS ForgetSteps AFTER DELETE ON Products
      BEGIN DELETE FROM Steps WHERE dbid = old.dbid; END`,
  );
  await transaction.run('DROP TABLE IF EXISTS Downloads');
}

/** Makes the tables of a new file. A file that can't be read stays as it is. */
export const migrate = (db: Database): Promise<void> =>
  db.transaction(async (transaction) => {
    if (!(await hasVersionTable(transaction))) await createTables(transaction);
    await createAids(transaction);
  });
