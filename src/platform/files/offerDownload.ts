import { plainPath } from '../storage/plainPath';
import { storageWorker } from '../storage/storageWorker';

const longestDownloadMs = 60_000;

/** Hands a stored file to the person at the browser, under its own name. */
export async function offerDownload(address: string): Promise<void> {
  const path = plainPath(address);
  const bytes = await storageWorker().read(path);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>]));
  link.download = path.slice(path.lastIndexOf('/') + 1);
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), longestDownloadMs);
}
