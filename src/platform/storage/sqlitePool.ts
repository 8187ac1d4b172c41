import sqlite3InitModule, { type Database, type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import { findFolder, opfsByteFiles, removeEntry } from './opfsByteFiles';
import { parentFolder } from './plainPath';

const chunkLength = 1 << 22;
/** Databases and their journals. */
const fileCapacity = 32;

const pause = (ms: number) => new Promise((next) => setTimeout(next, ms));

/** After a reload the earlier page's worker may hold the files for a moment. */
async function openPool(attempts = 40): Promise<SAHPoolUtil> {
  const sqlite3 = await sqlite3InitModule();
  const options = {
    name: 'companion',
    directory: '.databases',
    initialCapacity: fileCapacity,
    // Without it a failed attempt deletes all databases.
    preserveOnInitFailure: true,
    forceReinitIfPreviouslyFailed: true,
  };
  for (let attempt = 1; ; attempt++) {
    try {
      return await sqlite3.installOpfsSAHPoolVfs(options);
    } catch (error) {
      if (attempt === attempts) throw error;
      await pause(250);
    }
  }
}

let pool: Promise<SAHPoolUtil> | undefined;
function sqlitePool() {
  pool ??= openPool();
  return pool;
}

/** The browser keeps databases apart from other files, under the same paths. */
export const databaseFiles = {
  paths: async () => (await sqlitePool()).getFileNames().filter((path) => !/-(journal|wal)$/.test(path)),
  has: async (path: string) => (await sqlitePool()).getFileNames().includes(path),
  read: async (path: string) => (await sqlitePool()).exportFile(path),
  remove: async (path: string) => void (await sqlitePool()).unlink(path),
  /** Takes a file into the database storage, piece by piece. */
  async take(path: string) {
    const util = await sqlitePool();
    const file = await opfsByteFiles.open(path);
    let done = 0;
    try {
      await util.importDb(path, () => {
        const chunk = file.read(done, chunkLength);
        done += chunk.length;
        return chunk.length > 0 ? chunk : undefined;
      });
    } finally {
      file.close();
    }
    await removeEntry(path);
  },
  async size(path: string): Promise<number> {
    const database = await databaseFiles.open(path);
    try {
      return Number(
        database.selectValue('SELECT page_count * page_size FROM pragma_page_count, pragma_page_size'),
      );
    } finally {
      database.close();
    }
  },
  async open(path: string): Promise<Database> {
    const util = await sqlitePool();
    // Whoever lists the folder finds the database, though it lies elsewhere.
    await findFolder(parentFolder(path), true);
    return new util.OpfsSAHPoolDb(path);
  },
};
