import sqlite3InitModule, { type Database, type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import type { NewFile } from './ByteFile';
import { findFolder, opfsByteFiles, removeEntry } from './opfsByteFiles';
import { parentFolder } from './plainPath';

const chunkLength = 1 << 22;
/** Databases and their journals; more room is made when they get more. */
const fileCapacity = 32;
const spareFiles = 8;

const pause = (ms: number) => new Promise((next) => setTimeout(next, ms));

/** After a reload the earlier page's worker may hold the files for a moment. */
async function openPool(attempts = 40): Promise<SAHPoolUtil> {
  const sqlite3 = await sqlite3InitModule();
  // A statement that fails throws. The module prints it too, also where the app goes on without, as with an index.
  sqlite3.config.warn = () => {};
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

/** The pool takes names for addresses: it would encode some characters and cut others off. */
const toPoolName = (path: string) => encodeURI(path).replace(/[?#]/g, encodeURIComponent);

const connections = new Map<string, Database>();

function disconnect(path: string) {
  connections.get(path)?.close();
  connections.delete(path);
}

async function makeRoom(path: string) {
  const util = await sqlitePool();
  await util.reserveMinimumCapacity(util.getFileCount() + spareFiles);
  // Whoever lists the folder finds the database, though it lies elsewhere.
  await findFolder(parentFolder(path), true);
}

/** The browser keeps databases apart from other files, under the same paths. */
export const databaseFiles = {
  paths: async () =>
    (await sqlitePool())
      .getFileNames()
      .filter((name) => !/-(journal|wal)$/.test(name))
      .map(decodeURIComponent),
  has: async (path: string) => (await sqlitePool()).getFileNames().includes(toPoolName(path)),
  read: async (path: string) => (await sqlitePool()).exportFile(toPoolName(path)),
  async remove(path: string) {
    const util = await sqlitePool();
    // The place of the file goes to the next new one, into which an open connection would write.
    disconnect(path);
    util.unlink(toPoolName(path));
  },
  /** Writes a new database to where it will be opened, which spares taking it there later. */
  async create(path: string): Promise<NewFile> {
    const util = await sqlitePool();
    await makeRoom(path);
    const name = toPoolName(path);
    // The import takes its place in the pool only at its end; until then another database could write there.
    new util.OpfsSAHPoolDb(name).close();
    const { readable, writable } = new TransformStream<Uint8Array, Uint8Array>();
    const reader = readable.getReader();
    const writer = writable.getWriter();
    const written = util.importDb(name, async () => (await reader.read()).value);
    // `close` tells of the failure.
    written.catch(() => util.unlink(name));
    return {
      append: (bytes) => void writer.write(bytes),
      async close() {
        void writer.close();
        await written;
      },
    };
  },
  /** Takes a file into the database storage, piece by piece. */
  async take(path: string) {
    const util = await sqlitePool();
    const file = await opfsByteFiles.open(path);
    let done = 0;
    try {
      await util.importDb(toPoolName(path), () => {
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
    const open = connections.get(path);
    const database = open ?? new (await sqlitePool()).OpfsSAHPoolDb(toPoolName(path));
    try {
      return Number(
        database.selectValue('SELECT page_count * page_size FROM pragma_page_count, pragma_page_size'),
      );
    } finally {
      if (!open) database.close();
    }
  },
  async connect(path: string): Promise<void> {
    const util = await sqlitePool();
    await makeRoom(path);
    connections.set(path, new util.OpfsSAHPoolDb(toPoolName(path)));
  },
  disconnect,
  connection(path: string): Database {
    const connection = connections.get(path);
    if (!connection) throw new Error('The database is closed');
    return connection;
  },
};
