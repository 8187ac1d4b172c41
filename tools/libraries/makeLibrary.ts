/*
 * Writes the database first, then derives the other two files from it: the filter index is read
 * back through a connection, and the archive packs the file's bytes. The connection is closed
 * before those bytes are read.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { type Zippable, zipSync } from 'fflate';
import { readFilterIndex } from '@/search/engine/filterIndex';
import type { LibraryProduct } from './LibraryProduct';
import { openLibrary } from './openLibrary';
import { type LibraryOptions, writeLibrary } from './writeLibrary';

export interface LibraryFiles {
  database: string;
  archive: string;
  filters: string;
}

/** The same content always gives the same archive. */
const packed = { level: 1, mtime: '2026-01-01T00:00:00Z' } as const;

/**
 * With `archiveBytes` the archive gets exactly that size. An empty filler shows the size without
 * padding, and stored bytes add one each: 3,000 measured and 10,000 wanted make 7,000 of filler. A
 * target below the measured size throws, as an array can't have a negative length.
 */
function zipDatabase(path: string, name: string, archiveBytes?: number): Uint8Array {
  const files: Zippable = { [name]: [readFileSync(path), packed] };
  if (archiveBytes === undefined) return zipSync(files);
  const withFiller = (bytes: number) =>
    zipSync({ ...files, 'filler.txt': [new Uint8Array(bytes), { ...packed, level: 0 }] });
  return withFiller(archiveBytes - withFiller(0).length);
}

/** Writes a product database with the two files that the content store serves for it. */
export async function makeLibrary(
  products: readonly LibraryProduct[],
  files: LibraryFiles,
  { archiveBytes, ...options }: LibraryOptions & { archiveBytes?: number },
): Promise<void> {
  writeLibrary(products, files.database, options);
  const library = openLibrary(files.database);
  writeFileSync(files.filters, JSON.stringify(await readFilterIndex(library)));
  library.close();
  writeFileSync(files.archive, zipDatabase(files.database, `qp-${options.packageId}.db`, archiveBytes));
}
