import type { FilterIndex } from '../engine/filterIndex';
import { mergeSpellings } from '../engine/mergeSpellings';
import { openInstalledLibrary } from './installedLibraries';
import { loadRemoteFilterIndex } from './remoteFilterIndex';

/**
 * From the library on the phone, or from the small file beside its archive. Whoever searches online wants those of the
 * newest library: the one on the phone may be old.
 */
export async function filterIndexOf(
  packageId: string,
  downloadBases: readonly string[],
  isOnline: boolean,
): Promise<FilterIndex> {
  const urls = downloadBases.map(
    (base) => `${base}/quillet-product-db-zips/v1/qp-dbs-${packageId}.filters.json`,
  );
  const library = await openInstalledLibrary(packageId);
  if (library && !isOnline) return mergeSpellings(await library.filterIndex);
  const newest = loadRemoteFilterIndex(packageId, urls);
  return mergeSpellings(await (library ? newest.catch(() => library.filterIndex) : newest));
}
