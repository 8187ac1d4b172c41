/*
 * Keeps databases in the storage worker: the page holds no connection, it sends each call there
 * with the path that tells the files apart.
 */
import type { DatabaseStorage } from './database.types';
import { files } from './files';
import { fileName } from './storage/fileName';
import { joinPath } from './storage/plainPath';
import { queuedDatabase } from './storage/queuedDatabase';
import { shareDatabases } from './storage/shareDatabases';
import { storageWorker } from './storage/storageWorker';

const openPath = shareDatabases(async (path) => {
  const storage = storageWorker();
  await storage.openDatabase(path);
  return queuedDatabase({
    run: (sql, values) => storage.run(path, sql, values),
    // Only the name and the arguments of a task are handed over, so the worker must know a task of
    // that name.
    runTask: (task, args) => storage.runTask(path, task.name, args) as ReturnType<typeof task.run>,
    close: () => storage.closeDatabase(path),
  });
});

export const database: DatabaseStorage = {
  open: (name) => openPath(joinPath(files.documents, fileName(name))),
  openPath,
};
