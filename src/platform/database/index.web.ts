/*
 * Passes statements to the storage worker by path, while turns and user counts stay on the page.
 * Tasks travel by name, not as functions.
 */
import { storageWorker } from '../storage/storageWorker';
import { queuedDatabase } from './queuedDatabase';
import { shareDatabases } from './shareDatabases';

export const database = shareDatabases(async (path) => {
  const storage = storageWorker();
  await storage.openDatabase(path);
  return queuedDatabase({
    run: (sql, values) => storage.run(path, sql, values),
    runTask: (task, args) => storage.runTask(path, task.name, args) as ReturnType<typeof task.run>,
    close: () => storage.closeDatabase(path),
  });
});
