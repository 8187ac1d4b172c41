import { database } from '@/platform/database';
import { fetch } from '@/platform/fetch';
import { files } from '@/platform/files';
import { nativeModules } from '@/platform/nativeModules';
import { getMetadata } from '../engine/libraryMetadata';
import { selectRows } from '../engine/selectRows';
import {
  findInstalledLibrary,
  type InstalledLibrary,
  installLibrary,
  librariesFolder,
  removeOtherFolders,
} from './installedLibraries';

export interface LibraryDownload {
  packageId: string;
  /** Tried in this order. */
  urls: readonly string[];
  signal: AbortSignal;
  /** In percent. */
  onProgress(progress: number): void;
}

/** Fails at once when the download is cancelled, though the work itself can't be stopped. */
function untilCancelled<Result>(work: Promise<Result>, signal: AbortSignal): Promise<Result> {
  return new Promise((resolve, reject) => {
    const stop = () => reject(new Error('The download was cancelled.'));
    if (signal.aborted) stop();
    signal.addEventListener('abort', stop);
    work.then(resolve, reject).finally(() => signal.removeEventListener('abort', stop));
  });
}

async function checkLibrary(path: string, packageId: string): Promise<void> {
  const library = await database.openPath(path);
  try {
    const metadata = await getMetadata(library);
    const products = await selectRows(library, 'SELECT id FROM products LIMIT 1');
    if (metadata.packageId !== packageId || products.length === 0) {
      throw new Error(`The archive holds no library of package ${packageId}.`);
    }
  } finally {
    await library.close();
  }
}

/** Everything goes into a new folder, so the present library keeps working. */
async function fetchLibrary(
  url: string,
  { packageId, signal, onProgress }: LibraryDownload,
): Promise<InstalledLibrary> {
  const folder = `${packageId}-${Date.now()}`;
  const path = `${librariesFolder}/${folder}`;
  const archive = `${path}.zip`;
  const removeAll = () => Promise.all([files.remove(path), files.remove(archive)]);
  let work: Promise<unknown> = Promise.resolve();
  const step = <Result>(next: Promise<Result>) => {
    work = next;
    return untilCancelled(next, signal);
  };
  try {
    const head = await step(fetch(url, { method: 'HEAD' }));
    await files.makeFolder(path);
    const { status } = await step(
      files.download(url, archive, ({ written, total }) => {
        if (total) onProgress(Math.min(99, Math.floor((100 * written) / total)));
      }),
    );
    if (status !== 200) throw new Error(`The library can't be downloaded: status ${status}.`);
    onProgress(100);
    await step(nativeModules.QIZipArchive.unzip(archive, path));
    await files.remove(archive);
    const file = (await files.list(path)).find((name) => name.endsWith('.db'));
    if (!file) throw new Error('The archive holds no database.');
    await step(checkLibrary(`${path}/${file}`, packageId));
    return { folder, file, lastModified: head.headers.get('Last-Modified') ?? undefined };
  } catch (error) {
    // A cancelled step still writes, so what it leaves is removed once more at its end.
    await removeAll().catch(() => {});
    work.then(removeAll, removeAll).catch(() => {});
    throw error;
  }
}

/** Brings a package's library onto the phone; until it is complete and checked the earlier one stays. */
export async function downloadLibrary(download: LibraryDownload): Promise<void> {
  const { packageId, urls, signal, onProgress } = download;
  // Not 0, which would leave the screen on its logo.
  onProgress(1);
  await files.makeFolder(librariesFolder);
  await removeOtherFolders(packageId, (await findInstalledLibrary(packageId))?.folder);
  let failure: unknown = new Error('There is no address to download the library from.');
  for (const url of urls) {
    if (signal.aborted) break;
    try {
      return await installLibrary(packageId, await fetchLibrary(url, download));
    } catch (error) {
      failure = error;
    }
  }
  throw failure;
}
