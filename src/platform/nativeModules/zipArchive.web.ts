import type { ZipArchive } from '../nativeModules.types';
import { plainPath } from '../storage/plainPath';
import { storageWorker } from '../storage/storageWorker';

export const zipArchive: ZipArchive = {
  unzip: (archive, folder) => storageWorker().unzip(plainPath(archive), plainPath(folder)),
};
