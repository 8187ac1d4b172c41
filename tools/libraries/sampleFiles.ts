import { join } from 'node:path';
import type { LibraryFiles } from './makeLibrary';

export const samplesFolder = join('.cache', 'libraries');

/** Pictures of the products and inspirations, by the last part of their addresses. */
export const picturesFolder = join(samplesFolder, 'pictures');

export const libraryFiles = (packageId: number, folder = samplesFolder): LibraryFiles => ({
  database: join(folder, `${packageId}.db`),
  archive: join(folder, `${packageId}.zip`),
  filters: join(folder, `${packageId}.filters.json`),
});
