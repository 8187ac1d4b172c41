/*
 * Builds the function that looks up the cloud's documents for a query. It tries the one search
 * over own and shared documents first, and only when that gives no result asks for the two kinds
 * separately and joins them.
 */
import { appData } from '@/datastore/sync/appData/appData';
import { toSearchPage } from '@/datastore/sync/appData/searchPage';
import { type FindCopies, findBy, type SearchCopies } from '@/datastore/sync/merge/fetchCopies';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { byWholeJobRoutes } from '../routeMissing';

/** Searches own and shared documents of a collection. Older services have them apart. */
export function findCopies(pass: SyncPass, collection: string): FindCopies {
  const sort = ['_id:1'];
  const search: SearchCopies = async (query, page) =>
    toSearchPage(await appData.searchQcSyncDocuments(collection, { query, ...page, sort }), 'docs');
  const searchOwn: SearchCopies = async (query, page) =>
    toSearchPage(await appData.searchDocuments(collection, { query, ...page, sort }), 'docs');
  const searchShared: SearchCopies = async (query, page) =>
    toSearchPage(await appData.searchSharedDocuments(collection, { query, ...page, sort }), 'items');
  return async (query) => {
    const found = await byWholeJobRoutes(pass, () => findBy(pass, search)(query));
    // An empty list is truthy, so finding no documents is an answer too and starts no further
    // searches.
    if (found) return found;
    const apart = [searchOwn, searchShared].map((each) => findBy(pass, each)(query));
    // If either search fails, the whole lookup fails, so half the copies never pass for all of
    // them.
    return (await Promise.all(apart)).flat();
  };
}
