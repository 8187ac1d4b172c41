/*
 * Implements `files` with Node's file system, in a temporary folder that is made once when the
 * module loads. Paths go through `plainPath` before they reach Node, and what writes to one makes
 * its parent folders first. A download runs through the app's own `fetch` and goes to disk chunk
 * by chunk, so its limits and errors apply here too.
 */
import { mkdtempSync } from 'node:fs';
import {
  appendFile,
  cp,
  mkdir,
  open,
  readdir,
  readFile,
  rename,
  rm,
  stat,
  writeFile,
} from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fetch } from '../fetch';
import { chunksOf } from '../fetch/chunksOf';
import { plainPath } from '../storage/plainPath';
import { progressReporter } from '../storage/progressReporter';
import type { Files } from './types';

/** Every test file runs as a phone of its own. */
const phone = mkdtempSync(join(tmpdir(), 'companion-phone-'));

/** Writing makes the folders above, as the file system of a phone's app would hold them. */
async function writable(address: string): Promise<string> {
  const path = plainPath(address);
  await mkdir(dirname(path), { recursive: true });
  return path;
}

export const files: Files = {
  documents: join(phone, 'documents'),
  caches: join(phone, 'caches'),
  pictures: join(phone, 'pictures'),
  externalFiles: join(phone, 'external'),
  // Whatever makes `stat` fail counts as absent, not only a missing file.
  exists: (path) =>
    stat(plainPath(path)).then(
      () => true,
      () => false,
    ),
  size: async (path) => (await stat(plainPath(path))).size,
  list: async (folder) => (await readdir(plainPath(folder))).sort(),
  makeFolder: async (path) => void (await mkdir(plainPath(path), { recursive: true })),
  copy: async (from, to) => cp(plainPath(from), await writable(to), { recursive: true }),
  move: async (from, to) => rename(plainPath(from), await writable(to)),
  // `force` lets a missing path pass without an error.
  remove: (path) => rm(plainPath(path), { recursive: true, force: true }),
  readText: (path) => readFile(plainPath(path), 'utf8'),
  writeText: async (path, text) => writeFile(await writable(path), text),
  appendText: async (path, text) => appendFile(await writable(path), text),
  readBase64: (path) => readFile(plainPath(path), 'base64'),
  writeBase64: async (path, content) => writeFile(await writable(path), content, 'base64'),
  // Relative to the working directory, so the process must start in the folder that holds
  // `assets`.
  readAsset: (id) => readFile(join('assets/icc_profiles', id), 'base64'),
  async download(url, path, onProgress, signal) {
    const answer = await fetch(url, { signal });
    // A missing header gives 0 and an unreadable one NaN; both become `undefined`, an unknown
    // total.
    const total = Number(answer.headers.get('Content-Length')) || undefined;
    const report = progressReporter(onProgress);
    let written = 0;
    // `w` empties a file that is already there. It is opened only once an answer has begun, so a
    // request that fails before that leaves the old content alone.
    const file = await open(await writable(path), 'w');
    try {
      for await (const chunk of chunksOf(answer)) {
        await file.write(chunk);
        written += chunk.length;
        report({ written, total });
      }
    } finally {
      // Runs also when the body breaks off or the caller stops; what was written until then stays
      // on disk.
      await file.close();
    }
    return { status: answer.status };
  },
  viewAddress: async (address) => address,
  releaseViewAddress() {},
  formFile: async (address, name, type) => {
    const content = new Blob([await readFile(plainPath(address))], { type });
    // A `Blob` has no name of its own, so it is added to the same object.
    return Object.assign(content, { name });
  },
};
