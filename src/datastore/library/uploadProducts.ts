import { Alerts } from '@/app/alerts/Alerts';
import { remoteLog } from '@/app/tracking/remoteLog';
import { refusalOf } from '../sync/appData/refusals';
import { messageOf } from '../sync/messageOf';
import { AWSPubSub } from '../sync/realtime/AWSPubSub';
import { productGroupsAPI, productsAPI } from './colorLibraryAPI';
import { LibraryDataStore } from './LibraryDataStore';
import type { LibraryProduct } from './LibraryProduct';
import type { LibraryWork } from './LibraryWork';

async function notifyMembers(work: LibraryWork, groupId: string): Promise<void> {
  try {
    const { permissions } = await work.step(() => productGroupsAPI.getProductGroup(groupId));
    const members = permissions.flatMap(({ email }) => email ?? []);
    await Promise.all(members.map((email) => AWSPubSub.productGroupActions.update(email, groupId)));
  } catch (error) {
    if (!work.isCurrent()) return;
    remoteLog('warn', 'QP sync: publish notification failed', { error: messageOf(error) });
  }
}

const uploadColors = (work: LibraryWork, { dbid, composition_details }: LibraryProduct): Promise<void> =>
  work.step(() => productsAPI.update(dbid, { composition_details }));

/** Sends what was measured for libraries that are gone: the service may still take it. */
async function uploadOrphans(work: LibraryWork): Promise<void> {
  const products = await work.step(() => LibraryDataStore.getOrphanedProducts());
  if (products.length === 0) return;
  const refused: LibraryProduct[] = [];
  const settled = await Promise.all(
    products.map(async (product) => {
      try {
        await uploadColors(work, product);
      } catch (error) {
        if (!refusalOf(error)) return [];
        refused.push(product);
      }
      return [product];
    }),
  );
  await work.step(() => LibraryDataStore.forgetProducts(settled.flat()));
  if (refused.length > 0) Alerts.MeasurementsRefused.show(refused.length);
}

async function uploadAll(work: LibraryWork, products: readonly LibraryProduct[]): Promise<void> {
  const uploads = products.map((product) => uploadColors(work, product));
  // One that still runs when another has failed could overtake the next pass.
  await Promise.allSettled(uploads);
  await Promise.all(uploads);
}

/** Sends what was measured on this device, all or nothing, and tells the members of the libraries. */
export async function uploadProducts(work: LibraryWork): Promise<void> {
  await uploadOrphans(work);
  const products = await work.step(() => LibraryDataStore.getUnsyncedProducts());
  if (products.length === 0) return;
  const groupIds = [...new Set(products.flatMap(({ collection_uuids }) => collection_uuids))];
  for (const groupId of groupIds) {
    await work.step(() => LibraryDataStore.keepLowerBound(groupId));
    work.uploadedGroups.add(groupId);
  }
  await uploadAll(work, products);
  await work.step(() => LibraryDataStore.markAsSynced(products));
  for (const { dbid } of products) work.uploadedProducts.add(dbid);
  for (const groupId of groupIds) void notifyMembers(work, groupId);
}
