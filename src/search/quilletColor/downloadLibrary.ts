import { database } from '@/platform/database';
import { fetch } from '@/platform/fetch';
import { files } from '@/platform/files';
import type { DownloadProgress } from '@/platform/files/types';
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

function assertNotCancelled(signal: AbortSignal): void {
  if (signal.aborted) throw new Error('The download was cancelled.');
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
  try {
    // Asked before the archive, so that one which is replaced meanwhile counts as changed.
    const head = await fetch(url, { method: 'HEAD', signal });
    assertNotCancelled(signal);
    const reportProgress = ({ written, total }: DownloadProgress) => {
      if (total && !signal.aborted)
        onProgress(Math.max(1, Math.min(99, Math.floor((100 * written) / total))));
    };
    const { status } = await files.download(url, archive, reportProgress, signal);
    if (status !== 200) throw new Error(`The library can't be downloaded: status ${status}.`);
    assertNotCancelled(signal);
    onProgress(100);
    await files.makeFolder(path);
    await nativeModules.QIZipArchive.unzip(archive, path, signal);
    await files.remove(archive);
    assertNotCancelled(signal);
    const file = (await files.list(path)).find((name) => name.endsWith('.db'));
    if (!file) throw new Error('The archive holds no database.');
    await checkLibrary(`${path}/${file}`, packageId);
    assertNotCancelled(signal);
    return { folder, file, lastModified: head.headers.get('Last-Modified') ?? undefined };
  } catch (error) {
    await Promise.all([files.remove(path), files.remove(archive)]).catch(() => {});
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
    assertNotCancelled(signal);
    try {
      await installLibrary(packageId, await fetchLibrary(url, download));
      return assertNotCancelled(signal);
    } catch (error) {
      failure = error;
    }
  }
  assertNotCancelled(signal);
  throw failure;
}
