/*
 * Implements `files` on a phone with Expo's file system. Each path becomes a `File` or a
 * `Directory` object first, and what writes to a path makes the folders above it beforehand. A
 * copy into `pictures` also goes to the phone's gallery. Downloads use the legacy interface, which
 * reports progress and can be cancelled.
 */
import { Asset } from 'expo-asset';
import { Directory, File, Paths } from 'expo-file-system';
import { createDownloadResumable, FileSystemSessionType } from 'expo-file-system/legacy';
import { Asset as Picture, requestPermissionsAsync } from 'expo-media-library';
import { fileUri, pathOfUri } from '../storage/fileUri';
import { joinPath, parentFolder, plainPath } from '../storage/plainPath';
import { progressReporter } from '../storage/progressReporter';
import { shippedFile } from './shippedFiles';
import type { Files } from './types';

const fileAt = (path: string) => new File(fileUri(path));
const folderAt = (path: string) => new Directory(fileUri(path));

/**
 * Where nothing exists this gives a `File`, whose `exists` is false, so callers need not know
 * which kind they asked for.
 */
const entryAt = (path: string) => {
  const folder = folderAt(path);
  return folder.exists ? folder : fileAt(path);
};

const documents = pathOfUri(Paths.document.uri);
const pictures = joinPath(documents, 'pictures');
/**
 * `idempotent` lets a folder that is already there pass without an error.
 */
const makeFolder = (path: string) => folderAt(path).create({ intermediates: true, idempotent: true });

function writable(path: string): File {
  makeFolder(parentFolder(plainPath(path)));
  return fileAt(path);
}

async function addToGallery(path: string) {
  // `true` asks for leave to write only, not to read the user's pictures.
  const { granted } = await requestPermissionsAsync(true);
  if (!granted) throw new Error('The gallery may not be written to.');
  await Picture.create(fileUri(path));
}

/** A folder can take the place of a folder only. */
const placeFor = (from: string, to: string) => {
  // Needed for a folder too: it makes the parent of `to`, without which neither kind has a place
  // to go.
  const file = writable(to);
  return folderAt(from).exists ? folderAt(to) : file;
};

export const files: Files = {
  documents,
  caches: pathOfUri(Paths.cache.uri),
  pictures,
  externalFiles: joinPath(documents, 'external'),
  exists: async (path) => entryAt(path).exists,
  size: async (path) => fileAt(path).size,
  list: async (folder) =>
    folderAt(folder)
      .list()
      .map((entry) => entry.name)
      .sort(),
  makeFolder: async (path) => makeFolder(path),
  async copy(from, to) {
    await entryAt(from).copy(placeFor(from, to), { overwrite: true });
    // The slash keeps out neighbours such as `pictures-old`. As this follows the copy, a refused
    // permission rejects with the file already in place.
    if (plainPath(to).startsWith(`${pictures}/`)) await addToGallery(to);
  },
  move: async (from, to) => void (await entryAt(from).move(placeFor(from, to), { overwrite: true })),
  remove: async (path) => {
    const entry = entryAt(path);
    // What is not there counts as removed.
    if (entry.exists) entry.delete();
  },
  readText: (path) => fileAt(path).text(),
  writeText: async (path, text) => writable(path).write(text),
  appendText: async (path, text) => writable(path).write(text, { append: true }),
  readBase64: (path) => fileAt(path).base64(),
  writeBase64: async (path, content) => writable(path).write(content, { encoding: 'base64' }),
  async readAsset(id) {
    const asset = await Asset.fromModule(shippedFile(id)).downloadAsync();
    return new File(asset.localUri ?? asset.uri).base64();
  },
  async download(url, path, onProgress, signal) {
    // An aborted signal fires no second event, so the listener below would never hear of it.
    if (signal?.aborted) throw new Error('The download was stopped');
    const report = progressReporter(onProgress);
    const download = createDownloadResumable(
      url,
      writable(path).uri,
      { sessionType: FileSystemSessionType.FOREGROUND },
      ({ totalBytesWritten: written, totalBytesExpectedToWrite: total }) =>
        report({ written, total: total > 0 ? total : undefined }),
    );
    // A failed cancellation must not become an unhandled rejection.
    const stop = () => void download.cancelAsync().catch(() => {});
    signal?.addEventListener('abort', stop);
    try {
      const answer = await download.downloadAsync();
      // A cancelled download resolves without a result. An error status such as 404 does not
      // throw; the caller has to look at `status`.
      if (!answer) throw new Error('The download was stopped');
      return { status: answer.status };
    } finally {
      // The signal may outlive this download and serve others.
      signal?.removeEventListener('abort', stop);
    }
  },
  viewAddress: async (address) => (/^(https?|data):/.test(address) ? address : fileUri(address)),
  releaseViewAddress() {},
  async formFile(address, name, type) {
    const file = fileAt(address);
    // The size is taken now, the content only when `bytes` is called.
    return { name, type, size: file.size, bytes: () => file.bytes() };
  },
};
