import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { SqlConnection } from '@/platform/database/types';
import type { LibraryProduct } from '../../tools/libraries/LibraryProduct';
import { type LibraryFiles, makeLibrary } from '../../tools/libraries/makeLibrary';
import { openLibrary } from '../../tools/libraries/openLibrary';
import { libraryFiles, samplesFolder } from '../../tools/libraries/sampleFiles';
import { ensureSampleLibraries } from '../../tools/libraries/sampleLibraries';
import { seedPackages } from '../seed/packages';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';

/** For the libraries of packages that were made or replaced here. */
const madeLibrariesFolder = ({ folder }: ServiceSet) => join(folder, 'libraries');

let making: Promise<void> | undefined;
let areCurrent = false;

/** The sample libraries take a while, so they are made, or made anew, when the first one is asked for. */
export async function ensureSample(file: string): Promise<void> {
  if (areCurrent && existsSync(file)) return;
  making ??= ensureSampleLibraries().finally(() => {
    making = undefined;
  });
  await making;
  areCurrent = true;
}

/** The product database of a package with the files that phones download. */
export async function findLibrary(set: ServiceSet, packageId: number): Promise<LibraryFiles> {
  const made = libraryFiles(packageId, madeLibrariesFolder(set));
  if (existsSync(made.database)) return made;
  if (!Object.hasOwn(seedPackages, packageId)) throw new ServiceError('qi-not-found');
  const sample = libraryFiles(packageId, samplesFolder);
  await ensureSample(sample.archive);
  return sample;
}

/** Makes or replaces a package. */
export async function makePackage(
  set: ServiceSet,
  packageId: number,
  name: string,
  products: readonly LibraryProduct[],
): Promise<void> {
  mkdirSync(madeLibrariesFolder(set), { recursive: true });
  await makeLibrary(products, libraryFiles(packageId, madeLibrariesFolder(set)), { packageId });
  set.database.run('INSERT OR REPLACE INTO made_packages (package_id, name) VALUES (?, ?)', packageId, name);
}

/** Opens the library for one piece of work, so that it can be replaced in between. */
export async function withLibrary<Result>(
  set: ServiceSet,
  packageId: number,
  work: (library: SqlConnection) => Promise<Result>,
): Promise<Result> {
  const library = openLibrary((await findLibrary(set, packageId)).database);
  try {
    return await work(library);
  } finally {
    library.close();
  }
}
