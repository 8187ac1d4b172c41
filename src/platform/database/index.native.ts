/*
 * Opens SQLite files on phones through expo-sqlite, which wants name and folder apart. Sharing by
 * path and waiting in turns come from the two wrappers.
 */
import { openDatabaseAsync } from 'expo-sqlite';
import { parentFolder } from '../storage/plainPath';
import { queuedDatabase } from './queuedDatabase';
import { shareDatabases } from './shareDatabases';
import type { SqlRow, SqlValue } from './types';

export const database = shareDatabases(async (path) => {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const file = await openDatabaseAsync(name, { useNewConnection: true }, parentFolder(path));
  const connection = {
    async run(sql: string, values: readonly SqlValue[] = []) {
      const statement = await file.prepareAsync(sql);
      try {
        const result = await statement.executeAsync<SqlRow>([...values]);
        // All rows must be read here, before `finally` finalizes the statement; that also happens
        // when executing fails.
        return { rows: await result.getAllAsync(), changes: result.changes };
      } finally {
        await statement.finalizeAsync();
      }
    },
  };
  return queuedDatabase({
    ...connection,
    // A task already holds its turn, so it gets the bare connection; a queued one would wait for
    // itself.
    runTask: (task, args) => task.run(connection, args),
    close: () => file.closeAsync(),
  });
});
