import type { ProductSearchJSON, SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import { toResultRow } from '../quilletColor/toResultRow';
import { toSearchRequest } from '../quilletColor/toSearchRequest';
import { executeSQLiteSearch } from './executeSQLiteSearch';

/** The app's own search in a package's product database. Off: the native library searches faster. */
export const SQLITE_SEARCH_ENABLED: boolean = false;

/** Compares batched Labs only; the adjusted Lab belongs to no instrument. */
export async function searchWithSQLite(
  search: ProductSearchJSON,
  packageId: string,
): Promise<SearchResultRow[]> {
  const request = toSearchRequest(search);
  const colorTerm = request.colorTerm && { ...request.colorTerm, auxSearchLab: undefined };
  return (await executeSQLiteSearch(packageId, { ...request, colorTerm })).map(toResultRow);
}
