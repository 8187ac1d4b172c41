import type { SqlConnection } from '@/platform/database/types';
import { themeManager } from '@/theme/themeManager';
import { QCTable } from '../qcTables/QCTable';
import { attempt } from '../schema/attempt';

/** Brings a file from the version before to its own, within one transaction. */
export type Migration = (transaction: SqlConnection) => Promise<unknown>;

export const runs =
  (...statements: string[]): Migration =>
  async (transaction) => {
    for (const statement of statements) await transaction.run(statement);
  };

/** For statements that may find their work done, each by itself. */
export const tries =
  (...statements: string[]): Migration =>
  async (transaction) => {
    for (const statement of statements) await attempt(transaction, ({ run }) => run(statement));
  };

export async function hasColumn(transaction: SqlConnection, table: string, column: string): Promise<boolean> {
  const sql = 'SELECT 1 FROM pragma_table_info(?) WHERE name = ? COLLATE NOCASE';
  return (await transaction.run(sql, [table, column])).rows.length > 0;
}

/** A definition is the name of the column and its type. Columns that are there already stay as they are. */
export const addsColumns =
  (tables: readonly string[], ...definitions: string[]): Migration =>
  async (transaction) => {
    for (const table of tables) {
      for (const definition of definitions) {
        if (await hasColumn(transaction, table, definition.split(' ', 1)[0])) continue;
        await transaction.run(`ALTER TABLE ${table} ADD COLUMN ${definition}`);
      }
    }
  };

export const inTurn =
  (...migrations: Migration[]): Migration =>
  async (transaction) => {
    for (const migration of migrations) await migration(transaction);
  };

/** For what the app can do without: later migrations run all the same. */
export const optional =
  (migration: Migration): Migration =>
  (transaction) =>
    attempt(transaction, migration);

/** Where quality control or its tables are missing, the number alone changes: a file gets missing ones in their latest form. */
export const forQC =
  (migration: Migration): Migration =>
  async (transaction) => {
    const isNeeded =
      themeManager.shouldEnableQCFeatures && (await hasColumn(transaction, QCTable.jobs, 'uuid'));
    if (isNeeded) await migration(transaction);
  };
