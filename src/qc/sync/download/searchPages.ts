/*
 * Fetches documents of one collection from the cloud and refuses answers that are malformed or
 * stop short. A single page goes back with the count of all that were found, for callers that move
 * on by themselves; the other function repeats it until that count is reached and turns the
 * documents into records.
 */
import { appData } from '@/datastore/sync/appData/appData';
import { type CloudDocument, toSearchPage } from '@/datastore/sync/appData/searchPage';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/lib/json';
import type { QCBaseModel } from '../../records/QCBaseModel';
import type { QCCollection } from '../../store/qcCollections';

const mostPages = 400;
/** A longer list is no condition that services take. */
export const mostIds = 1000;

interface Search {
  query: JsonRecord;
  sort?: readonly string[];
  skip?: number;
  /** For the log. */
  page?: number;
  limit?: number;
}

const incomplete = (name: string, found: number, count: number) =>
  new Error(`[SYNC.QC] incomplete _sync ${name} fetch (${found}/${count})`);

/** Own and shared documents, as many as one answer holds. `count` is the number of all that are found. */
export async function searchPage<Item extends QCBaseModel>(
  pass: SyncPass,
  { name, pageSize, condition }: QCCollection<Item>,
  { query, page = 0, ...search }: Search,
): Promise<{ docs: readonly CloudDocument[]; count: number }> {
  // `condition` is spread last, so a query can't override the collection's own restriction.
  const answer = await pass.wait(
    appData.searchQcSyncDocuments(name, { query: { ...query, ...condition }, limit: pageSize, ...search }),
  );
  if (!Array.isArray(answer.docs) || typeof answer.count !== 'number') {
    throw new Error(`[SYNC.QC] malformed _sync ${name} response (page ${page})`);
  }
  const { skip = 0 } = search;
  // An empty page would otherwise look like the end: with 40 skipped and 45 counted it throws
  // (40/45).
  if (answer.docs.length === 0 && answer.count > skip) throw incomplete(name, skip, answer.count);
  return toSearchPage(answer, 'docs');
}

/** All or nothing, for small documents. */
export async function fetchAllPages<Item extends QCBaseModel>(
  pass: SyncPass,
  collection: QCCollection<Item>,
  query: JsonRecord,
): Promise<Item[]> {
  const items: Item[] = [];
  // Lets the first page be asked for before a count is known.
  let total = Infinity;
  for (let page = 0; page < mostPages && items.length < total; page++) {
    // Skipping needs a fixed order, or pages could overlap and leave gaps.
    const search = { query, page, skip: items.length, sort: ['_id:1'] };
    const { docs, count } = await searchPage(pass, collection, search);
    total = count;
    items.push(...docs.map((document) => collection.fromAppDataJSON(document)));
  }
  if (items.length < total) throw incomplete(collection.name, items.length, total);
  return items;
}
