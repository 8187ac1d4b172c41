import type { Database } from '@sqlite.org/sqlite-wasm';
import type { DatabaseTask, SqlResult, SqlRow, SqlValue } from '../database.types';
import { databaseFiles } from './sqlitePool';
import { storageFiles } from './storageFiles';

// biome-ignore lint/suspicious/noExplicitAny: a list of tasks with different arguments; each checks its own.
export type AnyTask = DatabaseTask<any, any>;

const open = new Map<number, Database>();
let lastId = 0;

function run(database: Database, sql: string, values: readonly SqlValue[] = []): SqlResult {
  const before = database.changes(true);
  const rows: SqlRow[] = [];
  database.exec({
    sql,
    bind: values.length > 0 ? [...values] : undefined,
    rowMode: 'object',
    resultRows: rows,
  });
  return { rows, changes: Number(database.changes(true)) - Number(before) };
}

function find(id: number): Database {
  const database = open.get(id);
  if (!database) throw new Error('The database is closed');
  return database;
}

/** Databases of the browser's storage worker, known outside by numbers. */
export const storageDatabases = (tasks: readonly AnyTask[]) => ({
  async openDatabase(path: string) {
    const lies = {
      amongDatabases: await databaseFiles.has(path),
      amongFiles: await storageFiles.exists(path),
    };
    if (!lies.amongDatabases && lies.amongFiles) await databaseFiles.take(path);
    lastId += 1;
    open.set(lastId, await databaseFiles.open(path));
    return lastId;
  },
  run: async (id: number, sql: string, values?: readonly SqlValue[]) => run(find(id), sql, values),
  async runTask(id: number, name: string, args: unknown) {
    const database = find(id);
    const task = tasks.find((candidate) => candidate.name === name);
    if (!task) throw new Error(`The storage worker knows no task "${name}"`);
    return task.run({ run: async (sql, values) => run(database, sql, values) }, args);
  },
  async closeDatabase(id: number) {
    open.get(id)?.close();
    open.delete(id);
  },
});
