/*
 * Opens SQLite files under Node through libsql and wraps each connection so that it can be queued
 * and shared by path.
 */
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import Libsql from 'libsql';
import type { SqlRow } from './database.types';
import { queuedDatabase } from './storage/queuedDatabase';
import { shareDatabases } from './storage/shareDatabases';

export const database = shareDatabases(async (path) => {
  // SQLite makes a missing file, but not the folders above it.
  mkdirSync(dirname(path), { recursive: true });
  const file = new Libsql(path);
  file.pragma('foreign_keys = OFF');
  const connection = {
    async run(sql: string, values: readonly unknown[] = []) {
      const statement = file.prepare(sql);
      // Libsql reads rows with `all` and runs the rest with `run`, which alone tells how many rows
      // changed.
      if (statement.reader) return { rows: statement.all(...values) as SqlRow[], changes: 0 };
      return { rows: [], changes: statement.run(...values).changes };
    },
  };
  return queuedDatabase({
    ...connection,
    runTask: (task, args) => task.run(connection, args),
    close: async () => void file.close(),
  });
});
