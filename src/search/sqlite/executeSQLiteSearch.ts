/*
 * Runs a whole search as one task on the package's database, which is opened if need be. The
 * matching chains are taken from their manager at each call and travel with the request.
 */
import { searchLibraryTask } from '../engine/searchLibrary';
import type { SearchRequest, SQLiteSearchResult } from '../engine/searchRequest.types';
import { matchingPriorityManager } from '../matchingPriorityManager';
import { openSQLiteDatabase } from './productDatabases';

/** Searches the package's downloaded product database; without one there are no results. */
export async function executeSQLiteSearch(
  packageId: string,
  request: SearchRequest,
): Promise<SQLiteSearchResult[]> {
  const database = await openSQLiteDatabase(packageId);
  if (!database) return [];
  return database.runTask(searchLibraryTask, { request, chains: matchingPriorityManager.chains });
}
