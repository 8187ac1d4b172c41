/*
 * Gives the archive of a library with picture addresses that lead to this server. When the usual
 * address is already right, or the library has no sample pictures, the existing archive is
 * returned as it is. Otherwise a copy of the database is rewritten, packed and kept in a folder
 * for the public address, until the database gets another time. Requests that come while a copy is
 * being made wait for the same one.
 */
import { existsSync, mkdirSync, statSync } from 'node:fs';
import { copyFile, readFile, rename, rm, utimes, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { type AsyncZippable, zip } from 'fflate';
import Database from 'libsql';
import type { ServiceSet } from '../store/ServiceSet';
import { findLibrary } from './findLibrary';
import { localAddress, sampleAddress } from './pictureAddress';

const pack = promisify<AsyncZippable, Uint8Array>(zip);
/**
 * Archives in the making, by their path. Without it, two requests at once would write to the same
 * temporary files.
 */
const running = new Map<string, Promise<string>>();

function hasSamplePictures(database: string): boolean {
  const library = new Database(database, { readonly: true });
  const found = library
    .prepare('SELECT 1 FROM product_images WHERE url LIKE ? LIMIT 1')
    .all(`${sampleAddress}%`);
  library.close();
  return found.length > 0;
}

async function packWithLocalPictures(set: ServiceSet, database: string, name: string, archive: string) {
  // The addresses are changed in a copy, so the library itself keeps the usual ones and can serve
  // for another address later.
  const copy = `${archive}.db`;
  await copyFile(database, copy);
  const library = new Database(copy);
  library.prepare('UPDATE product_images SET url = replace(url, ?, ?)').run(sampleAddress, localAddress(set));
  library.close();
  await writeFile(`${archive}.part`, await pack({ [name]: [await readFile(copy), { level: 1 }] }));
  await rm(copy);
  // Phones compare this time with that of the copy they have.
  const { mtime } = statSync(database);
  // findArchive also tells by this time whether the archive is current. It is set before the
  // rename, which puts the archive in place complete and with its final time.
  await utimes(`${archive}.part`, mtime, mtime);
  await rename(`${archive}.part`, archive);
  return archive;
}

/**
 * The archive of a package's library. The samples name pictures at the usual address; when this server has
 * another one, a copy is made for it once.
 */
export async function findArchive(set: ServiceSet, packageId: number): Promise<string> {
  const { database, archive } = await findLibrary(set, packageId);
  if (localAddress(set) === sampleAddress || !hasSamplePictures(database)) return archive;

  // Encoding turns the slashes and colons of the address into a single folder name, and each
  // public address has archives of its own.
  const folder = join(set.folder, 'archives', encodeURIComponent(set.publicUrl));
  mkdirSync(folder, { recursive: true });
  const localArchive = join(folder, `${packageId}.zip`);
  // The plus signs make numbers of the dates, as two Date objects are never equal by ===.
  const isCurrent = existsSync(localArchive) && +statSync(localArchive).mtime === +statSync(database).mtime;
  if (isCurrent) return localArchive;
  // The entry goes away after a failure too, so that the next request tries again instead of
  // getting the old error.
  const making =
    running.get(localArchive) ??
    packWithLocalPictures(set, database, `qp-${packageId}.db`, localArchive).finally(() =>
      running.delete(localArchive),
    );
  running.set(localArchive, making);
  return making;
}
