import { cloudNow } from '@/platform/cloudTime';
import { toRecord, toText } from '@/platform/json';
import { dataStoreEventEmitter } from '../events';
import { productsAPI } from './colorLibraryAPI';
import { LibraryDataStore } from './LibraryDataStore';
import type { LibraryWork } from './LibraryWork';
import type { ProductGroup } from './ProductGroup';

const chunkSize = 1000;

/** What is to be known of a library before its products come. */
export type LibraryOutline = Pick<ProductGroup, 'dbid' | 'product_count' | 'updated_at'>;

/**
 * Brings what has changed in a library, and answers whether others have changed something. Before an upload the products
 * that are stored already do: a first download may take long. To be called in the library's turn.
 */
export async function downloadProducts(
  work: LibraryWork,
  group: LibraryOutline,
  { isForUpload = false } = {},
): Promise<boolean> {
  const { dbid, product_count } = group;
  const known = await work.step(() => LibraryDataStore.getKnownTimes(group));
  const updated_after = isForUpload ? known.changesUntil : known.allUntil;
  const received = new Set<string>();
  let [expected, until, hasNews] = [0, updated_after, false];
  // What happens in the cloud from now on, the answers may lack.
  const askedAt = cloudNow();
  for (let from = 0; from < product_count; from += chunkSize) {
    const size = Math.min(chunkSize, product_count - from);
    const page = { cuuid: dbid, updated_after, from, size };
    const { count, docs } = await work.step(() => productsAPI.fetchProducts(page));
    const isNew = await work.step(() => LibraryDataStore.saveProducts(dbid, docs));
    hasNews ||= isNew;
    for (const document of docs) {
      const { dbid: id, updated_at } = toRecord(document);
      received.add(toText(id) ?? '');
      until = toText(updated_at) ?? until;
    }
    expected = count;
    if (from + docs.length >= count) break;
  }
  // A product that changes meanwhile moves to the end, and another slips through between two chunks.
  if (received.size >= expected) {
    const allUntil = updated_after === known.allUntil ? until : known.allUntil;
    const times = { changesUntil: until, allUntil };
    await work.step(() => LibraryDataStore.saveKnownTimes(dbid, times, askedAt));
  }
  return hasNews;
}

/** For changes of which no notice tells, or one that was missed. */
export const tellOfNews = (groupId: string): void =>
  dataStoreEventEmitter.emit('pub_sub_notification', { id: groupId });

/** Brings the changes of all libraries, one after the other. The one that was changed last comes first. */
export async function downloadAllProducts(work: LibraryWork): Promise<void> {
  const groups = await work.step(() => LibraryDataStore.getAllProductGroups());
  for (const group of groups) {
    if (group.product_count === 0) continue;
    await work.inTurn(group.dbid, async () => {
      if (await downloadProducts(work, group)) tellOfNews(group.dbid);
    });
  }
}
