/*
 * Leaves unpacking to the storage worker; `untilStopped` gets the caller's signal and the target
 * folder's path along with the job.
 */
import { plainPath } from '../storage/plainPath';
import { storageWorker, untilStopped } from '../storage/storageWorker';
import type { ZipArchive } from './types';

export const zipArchive: ZipArchive = {
  unzip(archive, folder, signal) {
    const path = plainPath(folder);
    return untilStopped(signal, path, () => storageWorker().unzip(plainPath(archive), path));
  },
};
