import { type Remote, wrap } from 'comlink';
import type { Storage } from './serveStorage';

let worker: Remote<Storage> | undefined;

/** Started at the first use, so that a page without the app holds no files. */
export function storageWorker(): Remote<Storage> {
  worker ??= wrap<Storage>(new Worker('/workers/storage.js', { type: 'module' }));
  return worker;
}
