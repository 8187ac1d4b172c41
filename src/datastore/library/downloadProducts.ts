import { toRecord, toText } from '@/lib/json';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { requestFailed } from '@/platform/fetch/requestError';
import { dataStoreEventEmitter } from '../events';
import { productsAPI } from './colorLibraryAPI';
import { LibraryDataStore } from './LibraryDataStore';
import type { LibraryWork } from './LibraryWork';
import { laterTime } from './ProductCompositionDetail';
import type { ProductGroup } from './ProductGroup';
import { ProductPages } from './ProductPages';

const pageSize = 1000;

/** What is to be known of a library before its products come. */
export type LibraryOutline = Pick<ProductGroup, 'dbid' | 'updated_at'>;

function versionOf(document: object) {
  const { dbid, updated_at } = toRecord(document);
  return { id: toText(dbid) ?? '', updatedAt: toText(updated_at) ?? '' };
}

/**
 * Brings what has changed in a library, and answers whether others have changed something. Before an upload the products
 * that are stored already do: a first download may take long. To be called in the library's turn.
 */
export async function downloadProducts(
  work: LibraryWork,
  group: LibraryOutline,
  { isForUpload = false } = {},
): Promise<boolean> {
  const { dbid } = group;
  const known = await work.step(() => LibraryDataStore.getKnownTimes(group));
  const updated_after = isForUpload ? known.changesUntil : known.allUntil;
  const isOfAll = updated_after === known.allUntil;
  // Many products can share a time, of which an interrupted download has brought the first.
  const begun = laterTime(updated_after, 1);
  const pages = new ProductPages(await work.step(() => LibraryDataStore.getVersions(dbid, begun)));
  let hasNews = false;
  // What happens in the cloud from now on, the answers may lack.
  const askedAt = cloudNow();
  for (;;) {
    const page = { cuuid: dbid, updated_after, from: pages.from, size: pageSize };
    const { count, docs } = await work.step(() => productsAPI.fetchProducts(page));
    if (pages.add(docs.map(versionOf), count)) {
      const isNew = await work.step(() => LibraryDataStore.saveProducts(dbid, docs));
      hasNews ||= isNew;
      if (pages.isAtEnd) break;
      if (isOfAll && pages.until) {
        const allUntil = laterTime(pages.until, -1);
        // A library that was whole stays so.
        const changesUntil = known.changesUntil === known.allUntil ? allUntil : known.changesUntil;
        await work.step(() => LibraryDataStore.saveKnownTimes(dbid, { changesUntil, allUntil }));
      }
    }
    // A large download may outlast the stay at home.
    if (!(await work.isNetworkAllowed())) throw requestFailed();
  }
  const changesUntil = pages.until ?? updated_after;
  const times = { changesUntil, allUntil: isOfAll ? changesUntil : known.allUntil };
  await work.step(() => LibraryDataStore.saveKnownTimes(dbid, times, askedAt));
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
    await work.whileClosed(group.dbid, async () => {
      if (await downloadProducts(work, group)) tellOfNews(group.dbid);
    });
  }
}
