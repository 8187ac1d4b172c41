import { Alerts } from '@/app/alerts/Alerts';
import { remoteLog } from '@/app/tracking/remoteLog';
import { longestSilenceMs } from '@/platform/fetch/inTime';
import { refusalOf } from '../sync/appData/refusals';
import { messageOf } from '../sync/messageOf';
import { AWSPubSub } from '../sync/realtime/AWSPubSub';
import { askInTime, longestTrustMs } from '../sync/upload/askInTime';
import { productGroupsAPI, productsAPI } from './colorLibraryAPI';
import { downloadProducts, tellOfNews } from './downloadProducts';
import { LibraryDataStore, type WaitingProduct } from './LibraryDataStore';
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

/** What was measured for libraries that are gone is forgotten once nobody takes it, and the user is told. */
async function forgetRefused(work: LibraryWork): Promise<void> {
  const groups = await work.step(() => LibraryDataStore.getAllProductGroups());
  const waiting = await work.step(() => LibraryDataStore.getWaitingProducts());
  const isThere = ({ groupId }: WaitingProduct) => groups.some(({ dbid }) => dbid === groupId);
  const refused = waiting.filter((product) => !isThere(product) && !work.uploads.canGoUp(product));
  if (refused.length === 0) return;
  await work.step(() => LibraryDataStore.forgetProducts(refused));
  Alerts.MeasurementsRefused.show(refused.length);
}

/** What one pass sends, one product after the other: on a weak network each request needs it all. */
class ProductUploads {
  /** Why products are left to the next pass, by their ids. */
  private readonly failures = new Map<string, unknown>();
  /** Ids of libraries whose members are to hear of it. */
  private readonly changed = new Set<string>();
  /** What failed since something went well has taken so long. */
  private silenceMs = 0;

  constructor(private readonly work: LibraryWork) {}

  async run(): Promise<void> {
    const { work, changed, failures } = this;
    try {
      for (;;) {
        const next = await this.findNext();
        if (next.length === 0) break;
        await work.inTurn(next[0].groupId, () => this.uploadSome(next));
      }
    } finally {
      for (const groupId of changed) void notifyMembers(work, groupId);
    }
    await forgetRefused(work);
    const failure = [...failures.values()].at(-1);
    if (failure) throw failure;
  }

  private async findNext(): Promise<WaitingProduct[]> {
    const waiting = await this.work.step(() => LibraryDataStore.getWaitingProducts());
    return this.work.uploads.next(waiting, this.failures);
  }

  /**
   * Sends products of a library on top of what colleagues have changed meanwhile. They count as uploaded once they have
   * come back, so they are asked for until they do.
   */
  private async uploadSome(next: readonly WaitingProduct[]): Promise<void> {
    let askedAt = 0;
    const ask = async () => {
      askedAt = await askInTime(() => this.ask(next));
    };
    if (!(await this.attempt(next, ask))) return;
    for (const product of await this.findNext()) {
      if (product.groupId !== next[0].groupId) return;
      if (!(await this.attempt([product], () => this.uploadColors(product)))) return;
      if (Date.now() - askedAt > longestTrustMs) return;
    }
  }

  private async ask(next: readonly WaitingProduct[]): Promise<void> {
    const { work } = this;
    const [{ groupId }] = next;
    const group = await work.step(() => LibraryDataStore.getProductGroup(groupId));
    try {
      const outline = group ?? { dbid: groupId };
      if (await downloadProducts(work, outline, { isForUpload: true })) tellOfNews(groupId);
    } catch (error) {
      // For a library that is gone the service may still take something, or it doesn't any more.
      if (group || !refusalOf(error)) throw error;
      for (const product of next) work.uploads.noteAttempt(product, true);
    }
  }

  private async uploadColors(waiting: WaitingProduct): Promise<void> {
    const { work } = this;
    const [product] = await work.step(() => LibraryDataStore.getProducts([waiting.dbid]));
    if (!product) return;
    const { dbid, composition_details } = product;
    this.changed.add(waiting.groupId);
    try {
      await work.step(() => productsAPI.update(dbid, { composition_details }));
      work.uploads.noteAttempt(waiting, false);
    } catch (error) {
      if (!refusalOf(error)) throw error;
      work.uploads.noteAttempt(waiting, true);
    }
  }

  /**
   * Answers whether it went well. Else the first of the products is left to the next pass, and the others have their turn.
   * After a long silence they would wait in vain too, so that ends the uploads.
   */
  private async attempt(products: readonly WaitingProduct[], run: () => Promise<void>): Promise<boolean> {
    const startedAt = Date.now();
    try {
      await run();
      this.silenceMs = 0;
      return true;
    } catch (error) {
      for (const product of products) this.work.uploads.noteFailure(product);
      this.failures.set(products[0].dbid, error);
      this.silenceMs += Date.now() - startedAt;
      if (this.silenceMs > longestSilenceMs) throw error;
      return false;
    }
  }
}

/** Sends what was measured on this device. Fails when something is left to the next pass. */
export const uploadProducts = (work: LibraryWork): Promise<void> => new ProductUploads(work).run();
