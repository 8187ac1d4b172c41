import type { DatabaseStorage } from './database.types';
import { files } from './files';
import { fileName } from './storage/fileName';
import { joinPath, plainPath } from './storage/plainPath';
import { queuedDatabase } from './storage/queuedDatabase';
import { storageWorker } from './storage/storageWorker';

async function openPath(address: string) {
  const storage = storageWorker();
  const id = await storage.openDatabase(plainPath(address));
  return queuedDatabase({
    run: (sql, values) => storage.run(id, sql, values),
    runTask: (task, args) => storage.runTask(id, task.name, args) as ReturnType<typeof task.run>,
    close: () => storage.closeDatabase(id),
  });
}

export const database: DatabaseStorage = {
  open: (name) => openPath(joinPath(files.documents, fileName(name))),
  openPath,
};
