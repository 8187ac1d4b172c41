import type { FilterIndex } from '../engine/filterIndex';
import { mergeSpellings } from '../engine/mergeSpellings';
import { openInstalledLibrary } from './installedLibraries';
import { loadRemoteFilterIndex } from './remoteFilterIndex';

/** From the library when it is on the phone, else from the small file beside its archive. */
export async function filterIndexOf(
  packageId: string,
  downloadBases: readonly string[],
): Promise<FilterIndex> {
  const library = await openInstalledLibrary(packageId);
  if (library) return mergeSpellings(await library.filterIndex);
  const urls = downloadBases.map(
    (base) => `${base}/quillet-product-db-zips/v1/qp-dbs-${packageId}.filters.json`,
  );
  return mergeSpellings(await loadRemoteFilterIndex(packageId, urls));
}
