import type { Database } from '@sqlite.org/sqlite-wasm';
import type { DatabaseTask, SqlResult, SqlRow, SqlValue } from '../database/types';
import { databaseFiles } from './databaseFiles';
import { storageFiles } from './storageFiles';

// biome-ignore lint/suspicious/noExplicitAny: a list of tasks with different arguments; each checks its own.
export type AnyTask = DatabaseTask<any, any>;

function run(database: Database, sql: string, values: readonly SqlValue[] = []): SqlResult {
  const earlier = database.changes(true);
  const rows: SqlRow[] = [];
  database.exec({
    sql,
    bind: values.length > 0 ? [...values] : undefined,
    rowMode: 'object',
    resultRows: rows,
  });
  // The total also counts what triggers and search indexes wrote; the other count stays from the statement before.
  const hasChanged = database.changes(true) !== earlier;
  return { rows, changes: hasChanged ? Number(database.changes()) : 0 };
}

/** Databases of the browser's storage worker, each opened once. */
export const storageDatabases = (tasks: readonly AnyTask[]) => ({
  async openDatabase(path: string) {
    await storageFiles.takeDatabase(path);
    await databaseFiles.connect(path);
  },
  run: async (path: string, sql: string, values?: readonly SqlValue[]) =>
    run(databaseFiles.connection(path), sql, values),
  async runTask(path: string, name: string, args: unknown) {
    const database = databaseFiles.connection(path);
    const task = tasks.find((candidate) => candidate.name === name);
    if (!task) throw new Error(`The storage worker knows no task "${name}"`);
    return task.run({ run: async (sql, values) => run(database, sql, values) }, args);
  },
  closeDatabase: async (path: string) => databaseFiles.disconnect(path),
});
