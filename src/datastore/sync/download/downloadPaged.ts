import type { JsonRecord } from '@/lib/json';
import { appData } from '../appData/appData';
import type { DocumentSearch } from '../appData/documents';
import type { SyncKey } from '../SyncKey';
import type { SyncPass } from '../SyncPass';
import { overlappedSince } from '../syncTiming';

interface PageOptions {
  /** "updatedAt:1" lets an interrupted download go on where it stopped; "updatedAt:-1" brings the latest first. */
  sort?: readonly ['updatedAt:1' | 'updatedAt:-1'];
  /** Small pages, the first of which is announced. */
  quickSyncMode?: boolean;
  batchSize?: number;
  maxItems?: number;
  /** Further conditions. */
  extraQuery?: JsonRecord;
  updatedAtUpperBound?: Date;
}

interface PagedDownload<Item> extends PageOptions {
  /** As the service calls it. */
  collection: string;
  cursor: SyncKey;
  fromJSON(document: unknown): Item;
  /** Stores one page. */
  save(items: Item[]): Promise<unknown>;
}

type Search = (collection: string, search: DocumentSearch) => Promise<{ docs?: unknown; count?: unknown }>;

function queryOf<Item>(download: PagedDownload<Item>, since: Date): JsonRecord {
  const { extraQuery, updatedAtUpperBound } = download;
  return {
    ...extraQuery,
    updatedAt: { $gt: since, ...(updatedAtUpperBound && { $lte: updatedAtUpperBound }) },
  };
}

/** Downloads page by page what changed since the cursor, and moves it. Gives the number of documents. */
async function downloadPaged<Item>(
  pass: SyncPass,
  search: Search,
  download: PagedDownload<Item>,
): Promise<number> {
  const { collection, cursor, fromJSON, save, sort, quickSyncMode, maxItems = Infinity } = download;
  const { batchSize = quickSyncMode ? 20 : 250 } = download;
  let latest = await pass.wait(cursor.lastSyncDate());
  const query = queryOf(download, overlappedSince(latest));

  let fetched = 0;
  for (let page = 0, count = Infinity; fetched < Math.min(count, maxItems); page++) {
    const limit = Math.min(batchSize, maxItems - fetched);
    const answer = await pass.wait(search(collection, { query, skip: fetched, limit, sort }));
    if (!Array.isArray(answer.docs) || typeof answer.count !== 'number') {
      throw new Error(`[SYNC] malformed ${collection} search response (page ${page})`);
    }
    const { docs } = answer;
    if (docs.length === 0) break;
    await pass.wait(save(docs.map((document) => fromJSON(document))));
    fetched += docs.length;
    count = answer.count;
    if (quickSyncMode && page === 0)
      pass.stores.baseStore.eventEmitter.emit('sync_data_available', collection);
    const latestOfPage = await pass.wait(cursor.findLatestUpdatedAt(docs));
    if (latestOfPage > latest) latest = latestOfPage;
    if (sort?.[0] === 'updatedAt:1') await pass.wait(cursor.setSyncDate(latest));
  }
  await cursor.setSyncDate(latest);
  return fetched;
}

/** Documents of the account itself. */
export const downloadAndSaveEntities = <Item>(pass: SyncPass, download: PagedDownload<Item>) =>
  downloadPaged(pass, appData.searchDocuments, download);

/** Documents that others share with the account. */
export const downloadAndSaveSharedEntities = <Item>(pass: SyncPass, download: PagedDownload<Item>) =>
  downloadPaged(
    pass,
    async (collection, search) => {
      const { items, count } = await appData.searchSharedDocuments(collection, search);
      return { docs: items, count };
    },
    { sort: ['updatedAt:1'], ...download },
  );
