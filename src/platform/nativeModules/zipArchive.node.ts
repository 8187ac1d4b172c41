/*
 * Unpacks archives under Node: `unzip` works over `nodeByteFiles` and gets archive and folder as
 * plain paths.
 */
import { nodeByteFiles } from '../storage/nodeByteFiles';
import { plainPath } from '../storage/plainPath';
import { unzip } from '../storage/unzip';
import type { ZipArchive } from './types';

export const zipArchive: ZipArchive = {
  unzip: (archive, folder, signal) => unzip(nodeByteFiles, plainPath(archive), plainPath(folder), signal),
};
