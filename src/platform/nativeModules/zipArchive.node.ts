import type { ZipArchive } from '../nativeModules.types';
import { nodeByteFiles } from '../storage/nodeByteFiles';
import { plainPath } from '../storage/plainPath';
import { unzip } from '../storage/unzip';

export const zipArchive: ZipArchive = {
  unzip: (archive, folder, signal) => unzip(nodeByteFiles, plainPath(archive), plainPath(folder), signal),
};
