/*
 * Unpacks archives through the shared `unzip` over native file access, with both places turned
 * into plain paths first.
 */
import { nativeByteFiles } from '../storage/nativeByteFiles';
import { plainPath } from '../storage/plainPath';
import { unzip } from '../storage/unzip';
import type { ZipArchive } from './types';

export const zipArchive: ZipArchive = {
  unzip: (archive, folder, signal) => unzip(nativeByteFiles, plainPath(archive), plainPath(folder), signal),
};
