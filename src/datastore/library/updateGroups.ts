import { dataStoreEventEmitter } from '../events';
import { productGroupsAPI } from './colorLibraryAPI';
import { LibraryDataStore } from './LibraryDataStore';
import type { LibraryWork } from './LibraryWork';
import type { ProductGroup } from './ProductGroup';

/** Stores a library as the service describes it, and removes the products that it has lost. */
export async function storeGroup(work: LibraryWork, group: ProductGroup): Promise<void> {
  await work.step(() => LibraryDataStore.saveProductGroup(group));
  await work.step(() => LibraryDataStore.deleteProducts(group.deleted_product_ids));
}

/** Removes a library, if it is true that it is gone or no longer the user's. */
export async function removeLostGroup(work: LibraryWork, groupId: string): Promise<void> {
  const groups = await work.step(() => productGroupsAPI.getMine());
  if (groups.some(({ dbid }) => dbid === groupId)) return;
  await work.step(() => LibraryDataStore.deleteProductGroups([groupId]));
  await work.step(() => LibraryDataStore.deleteProductsInProductGroup(groupId));
}

/** Brings the user's libraries, and removes those that are no longer theirs. Products of these stay. */
export async function updateGroups(work: LibraryWork): Promise<void> {
  // Read first: a library that a notice brings meanwhile may be missing in the answer.
  const stored = await work.step(() => LibraryDataStore.getAllProductGroups());
  const groups = await work.step(() => productGroupsAPI.getMine());
  const found = new Set(groups.map(({ dbid }) => dbid));
  const gone = stored.filter(({ dbid }) => !found.has(dbid));
  await work.step(() => LibraryDataStore.deleteProductGroups(gone.map(({ dbid }) => dbid)));
  // Their notice was missed.
  for (const { dbid } of gone) dataStoreEventEmitter.emit('pub_sub_notification', { id: dbid });
  await Promise.all(groups.map((group) => storeGroup(work, group)));
}
