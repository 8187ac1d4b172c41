import { Alerts } from '@/app/alerts/Alerts';
import { remoteLog } from '@/app/tracking/remoteLog';
import { refusalOf } from '../sync/appData/refusals';
import { messageOf } from '../sync/messageOf';
import { AWSPubSub } from '../sync/realtime/AWSPubSub';
import { productGroupsAPI, productsAPI } from './colorLibraryAPI';
import { downloadProducts, type LibraryOutline, tellOfNews } from './downloadProducts';
import { LibraryDataStore, type WaitingProduct } from './LibraryDataStore';
import type { LibraryWork } from './LibraryWork';

/** What colleagues have changed since the cloud was last asked, an upload overwrites. */
const longestTrustMs = 5000;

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

async function uploadColors(work: LibraryWork, waiting: WaitingProduct): Promise<void> {
  const [product] = await work.step(() => LibraryDataStore.getProducts([waiting.dbid]));
  if (!product) return;
  const { dbid, composition_details } = product;
  try {
    await work.step(() => productsAPI.update(dbid, { composition_details }));
    work.noteAttempt(waiting, false);
  } catch (error) {
    if (!refusalOf(error)) throw error;
    work.noteAttempt(waiting, true);
  }
}

/**
 * Sends what was changed on this device, on top of what colleagues have changed meanwhile, and tells the members. It
 * counts as uploaded once it has come back, so the last step is a download. On a weak network each request needs it all,
 * so one product goes up after the other.
 */
async function uploadLibrary(work: LibraryWork, group: LibraryOutline): Promise<void> {
  const { dbid } = group;
  /** By the ids of their products. */
  const failures = new Map<string, unknown>();
  let hasSent = false;
  try {
    for (;;) {
      const askedAt = Date.now();
      if (await downloadProducts(work, group, { isForUpload: true })) tellOfNews(dbid);
      const waiting = await work.step(() => LibraryDataStore.getWaitingProducts(dbid));
      const next = waiting.filter((product) => work.canGoUp(product) && !failures.has(product.dbid));
      if (next.length === 0) break;
      hasSent = true;
      for (const product of next) {
        await uploadColors(work, product).catch((error) => failures.set(product.dbid, error));
        // Without an answer the next question tells whether the network is there for the others.
        if (failures.has(product.dbid) || Date.now() - askedAt > longestTrustMs) break;
      }
    }
  } finally {
    if (hasSent) void notifyMembers(work, dbid);
  }
  const [failure] = failures.values();
  if (failure) throw failure;
}

/** For a library that is gone: the service may still take what was measured, or nobody does any more. */
async function uploadOrphans(work: LibraryWork, groupId: string): Promise<void> {
  try {
    await uploadLibrary(work, { dbid: groupId });
  } catch (error) {
    // Without an answer the next pass tries again.
    if (!refusalOf(error)) return;
  }
  const refused = await work.step(() => LibraryDataStore.getWaitingProducts(groupId));
  await work.step(() => LibraryDataStore.forgetProducts(refused));
  if (refused.length > 0) Alerts.MeasurementsRefused.show(refused.length);
}

/** Whether a library that is there lacks something that it may take. */
export async function hasUploads(work: LibraryWork): Promise<boolean> {
  const groups = await work.step(() => LibraryDataStore.getAllProductGroups());
  const waiting = await work.step(() => LibraryDataStore.getWaitingProducts());
  const isThere = ({ groupId }: WaitingProduct) => groups.some(({ dbid }) => dbid === groupId);
  return waiting.some((product) => isThere(product) && work.canGoUp(product));
}

/** Sends what was measured on this device. A product that is refused holds up no other. */
export async function uploadProducts(work: LibraryWork): Promise<void> {
  const waiting = await work.step(() => LibraryDataStore.getWaitingProducts());
  const groupIds = new Set(waiting.filter((product) => work.canGoUp(product)).map(({ groupId }) => groupId));
  for (const groupId of groupIds) {
    const group = await work.step(() => LibraryDataStore.getProductGroup(groupId));
    await work.inTurn(groupId, () => (group ? uploadLibrary(work, group) : uploadOrphans(work, groupId)));
  }
}
