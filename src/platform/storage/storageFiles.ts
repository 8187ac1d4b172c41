/*
 * Serves the file operations of the storage worker over two places: plain files in the browser's
 * folders, and databases that are kept apart under the same paths. Reading and measuring ask
 * databaseFiles first and fall back to the plain file, while list and remove deal with both. Short
 * operations pass one by one through the shared queue inTurn; unzip, download and stop go around
 * it. Long work registers an AbortController in running under the path it writes to, where stop
 * finds it.
 */
import { createTurns } from '@/lib/turns';
import { chunksOf } from '../fetch/chunksOf';
import { inTime, longestSilenceMs } from '../fetch/inTime';
import { toRequestError } from '../fetch/requestError';
import type { DownloadProgress } from '../files/types';
import type { ByteFiles } from './ByteFile';
import { databaseFiles } from './databaseFiles';
import {
  appendToFile,
  findFile,
  findFolder,
  opfsByteFiles,
  releaseAppended,
  removeEntry,
} from './opfsByteFiles';
import { joinPath } from './plainPath';
import { progressReporter } from './progressReporter';
import { unzip } from './unzip';

/**
 * The browser throws TypeMismatchError when a file is asked for and the name belongs to a folder,
 * or the reverse. Counting it as missing lets isFile answer false for a folder instead of failing.
 */
const isMissing = (error: unknown) =>
  error instanceof DOMException && (error.name === 'NotFoundError' || error.name === 'TypeMismatchError');

/**
 * Makes a handler for catch: a missing entry turns into the given value, while other errors are
 * thrown on, so that a real failure isn't taken for absence.
 */
const orElse =
  <T>(other: T) =>
  (error: unknown) => {
    if (isMissing(error)) return other;
    throw error;
  };

/**
 * The slash keeps neighbours out: a/x.db lies below a, but ab/x.db doesn't.
 */
const databasesBelow = async (folder: string) =>
  (await databaseFiles.paths()).filter((path) => path.startsWith(`${folder}/`));

const isFolder = (path: string) => findFolder(path).then(() => true, orElse(false));
const isFile = (path: string) => findFile(path).then(() => true, orElse(false));

const exists = async (path: string) =>
  (await databaseFiles.has(path)) || (await isFile(path)) || isFolder(path);

/** A database that came as a file, as downloads do, moves to the others before it is opened. */
async function takeDatabase(path: string) {
  if (!(await databaseFiles.has(path)) && (await isFile(path))) await databaseFiles.take(path);
}

async function list(folder: string) {
  // For the folder a, the database a/x.db gives x.db, while a/b/x.db leaves b/x.db and is dropped,
  // as it lies deeper.
  const names = (await databasesBelow(folder))
    .map((path) => path.slice(folder.length + 1))
    .filter((name) => !name.includes('/'));
  for await (const name of (await findFolder(folder)).keys()) names.push(name);
  return names.sort();
}

async function read(path: string): Promise<Uint8Array> {
  if (await databaseFiles.has(path)) return databaseFiles.read(path);
  const file = await opfsByteFiles.open(path);
  try {
    return file.read(0, file.size);
  } finally {
    file.close();
  }
}

async function remove(path: string) {
  // Databases lie outside the folder, so removing the folder's entry alone would leave them
  // behind.
  for (const database of await databasesBelow(path)) await databaseFiles.remove(database);
  if (await databaseFiles.has(path)) await databaseFiles.remove(path);
  // A path that was only a database may have no entry here; that counts as removed.
  await removeEntry(path).catch(orElse(undefined));
}

/** A new file takes the place of a database too. */
const newFiles: ByteFiles = {
  ...opfsByteFiles,
  async create(path) {
    if (await databaseFiles.has(path)) await databaseFiles.remove(path);
    return opfsByteFiles.create(path);
  },
};

const unpackedFiles = {
  open: opfsByteFiles.open,
  async create(path: string) {
    if (!path.endsWith('.db')) return newFiles.create(path);
    // Clears a database or a plain file of the same path first, as has and isFile would otherwise
    // both find something there.
    await remove(path);
    return databaseFiles.create(path);
  },
};

async function write(path: string, bytes: Uint8Array) {
  const file = await newFiles.create(path);
  try {
    file.append(bytes);
  } finally {
    file.close();
  }
}

const copyChunk = 1 << 22;

async function copy(from: string, to: string): Promise<void> {
  if (await isFolder(from)) {
    await findFolder(to, true);
    for (const name of await list(from)) await copy(joinPath(from, name), joinPath(to, name));
    return;
  }
  // The copy of a database is a plain file until takeDatabase moves it to the others.
  if (await databaseFiles.has(from)) return write(to, await databaseFiles.read(from));
  const source = await opfsByteFiles.open(from);
  try {
    const target = await newFiles.create(to);
    try {
      // A file of 10 MiB goes over in pieces of 4, 4 and 2 MiB. An empty one skips the loop, but
      // its target has been created.
      for (let done = 0; done < source.size; done += copyChunk) target.append(source.read(done, copyChunk));
    } finally {
      target.close();
    }
  } finally {
    source.close();
  }
}

async function size(path: string) {
  if (await databaseFiles.has(path)) return databaseFiles.size(path);
  return (await (await findFile(path)).getFile()).size;
}

/**
 * The source goes only after the whole copy has succeeded. A failure midway leaves it in place,
 * beside whatever was already copied.
 */
async function move(from: string, to: string) {
  await copy(from, to);
  await remove(from);
}

/** Long work that can be stopped, by the path it writes to. */
const running = new Map<string, AbortController>();

async function stoppable<Result>(path: string, work: (signal: AbortSignal) => Promise<Result>) {
  const controller = new AbortController();
  running.set(path, controller);
  try {
    return await work(controller.signal);
  } finally {
    running.delete(path);
    // A download that has failed may still hold its connection.
    controller.abort();
  }
}

/** Writes the answer's body while it arrives. */
const download = (url: string, path: string, onProgress: (progress: DownloadProgress) => void) =>
  stoppable(path, async (signal) => {
    // Also for large libraries: the browser would keep them twice, and answer with an old one.
    const asking = fetch(url, { signal, cache: 'no-store' });
    const answer = await inTime(longestSilenceMs, asking).catch((error: unknown) => {
      throw toRequestError(error);
    });
    // Without the header, Number(null) is 0 and becomes undefined: the total is then unknown, not
    // zero.
    const total = Number(answer.headers.get('Content-Length')) || undefined;
    const report = progressReporter(onProgress);
    let written = 0;
    const file = await newFiles.create(path);
    try {
      for await (const chunk of chunksOf(answer)) {
        file.append(chunk);
        written += chunk.length;
        report({ written, total });
      }
    } finally {
      file.close();
    }
    // The status isn't judged here, so callers have to look at it themselves.
    return { status: answer.status };
  });

const inTurn = createTurns();

/** The browser refuses a file that somebody else has open, so short operations wait for each other. */
const alone =
  <Args extends unknown[], Answer>(operation: (...args: Args) => Promise<Answer>) =>
  (...args: Args): Promise<Answer> =>
    inTurn(() => {
      releaseAppended();
      return operation(...args);
    });

/** File operations of the browser's storage worker. A database is one of the files until it is opened, and after. */
export const storageFiles = {
  exists: alone(exists),
  takeDatabase: alone(takeDatabase),
  list: alone(list),
  size: alone(size),
  read: alone(read),
  write: alone(write),
  copy: alone(copy),
  move: alone(move),
  remove: alone(remove),
  makeFolder: alone(async (path: string) => void (await findFolder(path, true))),
  // Takes its turn like the others but doesn't call releaseAppended, which the operations made by
  // alone do before they start.
  append: (path: string, bytes: Uint8Array) => inTurn(() => appendToFile(path, bytes)),
  // Stays out of the queue, as short operations would otherwise wait until the whole archive is
  // unpacked.
  unzip: (archive: string, folder: string) =>
    stoppable(folder, (signal) => unzip(unpackedFiles, archive, folder, signal)),
  download,
  // In the queue it could come too late to stop anything. A path without running work is ignored.
  stop: async (path: string) => running.get(path)?.abort(),
};
