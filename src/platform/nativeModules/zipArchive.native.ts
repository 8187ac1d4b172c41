import type { ZipArchive } from '../nativeModules.types';
import { nativeByteFiles } from '../storage/nativeByteFiles';
import { plainPath } from '../storage/plainPath';
import { unzip } from '../storage/unzip';

export const zipArchive: ZipArchive = {
  unzip: (archive, folder, signal) => unzip(nativeByteFiles, plainPath(archive), plainPath(folder), signal),
};
