/*
 * Implements `files` in a browser, where a storage worker holds the content under plain paths such
 * as `/documents`. Text and base64 are turned into bytes on this side, as the worker reads and
 * writes bytes only. To show or upload a file, its bytes are read in full and wrapped in a `Blob`
 * or `File`.
 */
import { proxy } from 'comlink';
import { Asset } from 'expo-asset';
import { base64ToBytes, bytesToBase64 } from '@/lib/base64';
import { recordCall } from '../bench/callLog';
import { phoneState } from '../bench/phoneState';
import { fetch } from '../fetch';
import { requestFailed } from '../fetch/requestError';
import { plainPath } from '../storage/plainPath';
import { storageWorker, untilStopped } from '../storage/storageWorker';
import { offerDownload } from './offerDownload';
import { shippedFile } from './shippedFiles';
import type { Files } from './types';

const storage = storageWorker;
const pictures = '/pictures';

const toBytes = (text: string) => new TextEncoder().encode(text);

async function contentOf(address: string, type?: string): Promise<Blob> {
  const bytes = await storage().read(plainPath(address));
  return new Blob([bytes as Uint8Array<ArrayBuffer>], { type });
}

export const files: Files = {
  documents: '/documents',
  caches: '/caches',
  pictures,
  externalFiles: '/external',
  exists: (path) => storage().exists(plainPath(path)),
  size: (path) => storage().size(plainPath(path)),
  list: (folder) => storage().list(plainPath(folder)),
  makeFolder: (path) => storage().makeFolder(plainPath(path)),
  async copy(from, to) {
    await storage().copy(plainPath(from), plainPath(to));
    // A phone shows such pictures in its gallery.
    if (plainPath(to).startsWith(`${pictures}/`)) await offerDownload(to);
  },
  move: (from, to) => storage().move(plainPath(from), plainPath(to)),
  remove: (path) => storage().remove(plainPath(path)),
  readText: async (path) => new TextDecoder().decode(await storage().read(plainPath(path))),
  writeText: (path, text) => storage().write(plainPath(path), toBytes(text)),
  appendText: (path, text) => storage().append(plainPath(path), toBytes(text)),
  readBase64: async (path) => bytesToBase64(await storage().read(plainPath(path))),
  writeBase64: (path, content) => storage().write(plainPath(path), base64ToBytes(content)),
  async readAsset(id) {
    // Shipped files come from the app's web address, not from the worker's storage.
    const answer = await fetch(Asset.fromModule(shippedFile(id)).uri);
    return bytesToBase64(new Uint8Array(await answer.arrayBuffer()));
  },
  async download(url, path, onProgress = () => {}, signal) {
    // Recorded before the network check, so an attempt without network is noted too.
    recordCall('files', 'download', { url, path });
    // The worker downloads without the `fetch` imported here, which would make this check itself.
    if (phoneState.get().network === 'none') throw requestFailed();
    // The worker's reports come by another way than its answer, which may overtake them.
    let isOver = false;
    // A function can't be copied to a worker; Comlink's `proxy` lets the worker call it on this
    // side.
    const report = proxy<typeof onProgress>((progress) => {
      if (!isOver) onProgress(progress);
    });
    const target = plainPath(path);
    // `finally` ends the reports after success, failure and a stop alike, so the caller hears of
    // no progress once the promise has settled.
    return untilStopped(signal, target, () => storage().download(url, target, report)).finally(() => {
      isOver = true;
    });
  },
  async viewAddress(address) {
    if (/^(https?|blob|data):/.test(address)) return address;
    // Each call makes a new address, even for the same file, and it holds its memory until
    // `releaseViewAddress` gets it. Addresses returned unchanged above may be released too:
    // revoking one that is no blob address does nothing.
    return URL.createObjectURL(await contentOf(address));
  },
  // A browser keeps the whole file in memory for its address.
  releaseViewAddress: (viewAddress) => URL.revokeObjectURL(viewAddress),
  // A `File` does not take over the type of its parts, so `type` is given again.
  formFile: async (address, name, type) => new File([await contentOf(address, type)], name, { type }),
};
