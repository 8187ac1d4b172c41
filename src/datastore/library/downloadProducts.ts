import { toRecord, toText } from '@/platform/json';
import { dataStoreEventEmitter } from '../events';
import { productsAPI } from './colorLibraryAPI';
import { LibraryDataStore } from './LibraryDataStore';
import type { LibraryWork } from './LibraryWork';
import type { ProductGroup } from './ProductGroup';

const chunkSize = 1000;

/**
 * Brings what has changed in a library since its last good download, and answers whether others have changed something.
 * To be called in the library's turn.
 */
export async function downloadProducts(
  work: LibraryWork,
  { dbid, product_count }: ProductGroup,
): Promise<boolean> {
  const updated_after = await work.step(() => LibraryDataStore.keepLowerBound(dbid));
  work.uploadedGroups.delete(dbid);
  const received = new Set<string>();
  let expected = 0;
  for (let from = 0; from < product_count; from += chunkSize) {
    const size = Math.min(chunkSize, product_count - from);
    const page = { cuuid: dbid, updated_after, from, size };
    const { count, docs } = await work.step(() => productsAPI.fetchProducts(page));
    await work.step(() => LibraryDataStore.saveProducts(dbid, docs));
    for (const document of docs) received.add(toText(toRecord(document).dbid) ?? '');
    expected = count;
    if (docs.length === 0) break;
  }
  // A product that changes meanwhile moves to the end, and another slips through between two chunks.
  const isComplete = received.size >= expected && !work.uploadedGroups.has(dbid);
  if (isComplete) await work.step(() => LibraryDataStore.forgetLowerBound(dbid));
  let hasNews = false;
  for (const id of received) if (!work.uploadedProducts.delete(id)) hasNews = true;
  return hasNews;
}

/** Brings the changes of all libraries, one after the other. The smallest come first: no small one waits for a large one. */
export async function downloadAllProducts(work: LibraryWork): Promise<void> {
  const groups = await work.step(() => LibraryDataStore.getAllProductGroups());
  for (const group of [...groups].sort((a, b) => a.product_count - b.product_count)) {
    if (group.product_count === 0) continue;
    await work.inTurn(group.dbid, async () => {
      const hasNews = await downloadProducts(work, group);
      // Their notice was missed.
      if (hasNews) dataStoreEventEmitter.emit('pub_sub_notification', { id: group.dbid });
    });
  }
}
