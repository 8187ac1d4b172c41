import { type Remote, wrap } from 'comlink';
import { dialogs } from '../dialogs';
import { keepsData } from './keepsData';
import type { Storage } from './serveStorage';

const untilTaken = () => new Promise<never>(() => {});

/** Only one page of the browser can hold the files: the newest takes them, and the one before it rests. */
function holdFiles(worker: Worker): void {
  navigator.locks.request('storage', { steal: true }, untilTaken).catch(() => {
    worker.terminate();
    dialogs.alert(
      'Open in another tab',
      'The app can only be used in one tab at a time.',
      [{ text: 'Use it here', onPress: () => window.location.reload() }],
      { cancelable: false },
    );
  });
}

function startWorker(): Remote<Storage> {
  const worker = new Worker('/workers/storage.js', { type: 'module' });
  holdFiles(worker);
  return wrap<Storage>(worker);
}

/** Fails at once whatever it is asked for, as no worker would ever answer. */
function refuseAll(): Remote<Storage> {
  dialogs.alert(
    'Nothing can be saved here',
    'Browsers keep data only for pages at https:// addresses. Please open the app at one.',
    [{ text: 'OK' }],
  );
  const refuse = () => Promise.reject(new Error('The browser keeps nothing for pages at this address.'));
  return new Proxy(Object.create(null), { get: () => refuse });
}

let storage: Remote<Storage> | undefined;

/** Started at the first use, so that a page without the app holds no files. */
export function storageWorker(): Remote<Storage> {
  storage ??= keepsData() ? startWorker() : refuseAll();
  return storage;
}

/** Ends what the worker writes to this path with the signal, which can't reach it by itself. */
export async function untilStopped<Result>(
  signal: AbortSignal | undefined,
  path: string,
  work: () => Promise<Result>,
): Promise<Result> {
  signal?.throwIfAborted();
  const stop = () => void storageWorker().stop(path);
  signal?.addEventListener('abort', stop);
  try {
    return await work();
  } finally {
    signal?.removeEventListener('abort', stop);
  }
}
