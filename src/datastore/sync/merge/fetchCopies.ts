import { batchesOf } from '@/lib/batchesOf';
import type { JsonRecord } from '@/lib/json';
import { refusalOf } from '../appData/refusals';
import type { CloudDocument } from '../appData/searchPage';
import type { SyncPass } from '../SyncPass';
import type { SharedRecord } from './CloudTable';

interface Page {
  limit: number;
  skip: number;
}

export type SearchCopies = (
  query: JsonRecord,
  page: Page,
) => Promise<{ docs: readonly CloudDocument[]; count: number }>;

/** Gives all documents that a query finds. */
export type FindCopies = (query: JsonRecord) => Promise<CloudDocument[]>;

const idsAtOnce = 100;

export const findBy =
  (pass: SyncPass, search: SearchCopies): FindCopies =>
  async (query) => {
    const found: CloudDocument[] = [];
    for (let count = Infinity; found.length < count; ) {
      const answer = await pass.step(() => search(query, { limit: idsAtOnce, skip: found.length }));
      if (answer.docs.length === 0) break;
      found.push(...answer.docs);
      count = answer.count;
    }
    return found;
  };

/**
 * Which of exactly these records others have changed since, as the cloud has them now. Where the service refuses the
 * question there are none, and `isWhole` is false.
 */
export async function fetchCopies(
  pass: SyncPass,
  find: FindCopies,
  items: readonly SharedRecord[],
): Promise<{ copies: readonly CloudDocument[]; isWhole: boolean }> {
  const copies: CloudDocument[] = [];
  let isWhole = true;
  // Among records that were never downloaded, one that was would come whole, changed or not.
  for (const isKnown of [true, false]) {
    const asked = items.filter(({ updatedAt }) => Boolean(updatedAt) === isKnown);
    for (const part of batchesOf(asked, idsAtOnce)) {
      const versions = new Map(part.map(({ uuid, updatedAt }) => [uuid, updatedAt]));
      const [since] = [...versions.values()].sort();
      const query = { _id: { $in: [...versions.keys()] }, ...(since && { updatedAt: { $gt: since } }) };
      try {
        const found = await find(query);
        // An older one is all that a cloud has which has lost data.
        const isNews = ({ uuid, updatedAt = '' }: CloudDocument) =>
          !(Date.parse(updatedAt) <= Date.parse(versions.get(uuid) ?? ''));
        copies.push(...found.filter(isNews));
      } catch (error) {
        if (!pass.isCurrent() || refusalOf(error) !== 'certain') throw error;
        isWhole = false;
      }
    }
  }
  return { copies, isWhole };
}
