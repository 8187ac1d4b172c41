import { join } from 'node:path';
import type { LibraryFiles } from './makeLibrary';

export const samplesFolder = join('.cache', 'libraries');

/** Pictures of the products and inspirations, by the last part of their addresses. */
export const picturesFolder = join(samplesFolder, 'pictures');

export const libraryFiles = (packageId: number | string, folder = samplesFolder): LibraryFiles => ({
  database: join(folder, `${packageId}.db`),
  archive: join(folder, `${packageId}.zip`),
  filters: join(folder, `${packageId}.filters.json`),
});

/** The product database of a package. */
export const libraryPath = (packageId: number | string) => libraryFiles(packageId).database;

/** The ZIP archive that the content store offers for it. */
export const archivePath = (packageId: number | string) => libraryFiles(packageId).archive;

/** Its filters, for phones that search the package online. */
export const filtersPath = (packageId: number | string) => libraryFiles(packageId).filters;
