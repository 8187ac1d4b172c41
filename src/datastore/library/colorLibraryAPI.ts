import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { isRecord, toRecord } from '@/lib/json';
import { requestFailed } from '@/platform/fetch/requestError';
import type { ProductCompositionDetail } from './ProductCompositionDetail';
import { type ProductGroup, readProductGroup } from './ProductGroup';

type Query = Readonly<Record<string, string | number>>;

/** `encodeURIComponent` leaves some characters that the service wants encoded. */
const encode = (text: string | number): string =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

const toQueryString = (query: Query): string =>
  Object.keys(query)
    .sort()
    .map((key) => `${encode(key)}=${encode(query[key])}`)
    .join('&');

const ask = (url: string, query: Query): Promise<unknown> =>
  CurrentUser.fetchHelper.request('GET', `${url}?${toQueryString(query)}`);

/** A list that is missing is no empty one: it would have the app remove what it holds. */
function readDocuments(answer: unknown): object[] {
  const { docs } = toRecord(answer);
  if (!Array.isArray(docs)) throw requestFailed();
  return docs.filter(isRecord);
}

const latestLast = { sort: 'updated_at:asc' };

export const productGroupsAPI = {
  async getProductGroup(id: string): Promise<ProductGroup> {
    const url = `${config.server.productGroupsURL}/${encode(id)}`;
    const group = readProductGroup(await CurrentUser.fetchHelper.request('GET', url));
    if (!group) throw requestFailed();
    return group;
  },

  /** The user's own libraries, then those that others share with them. */
  async getMine(): Promise<ProductGroup[]> {
    const answers = await Promise.all(
      ['is_owner', 'is_contributor'].map((permission_filter) =>
        ask(config.server.productGroupsURL, { ...latestLast, from: 0, size: 1_000_000, permission_filter }),
      ),
    );
    return answers.flatMap(readDocuments).flatMap((group) => readProductGroup(group) ?? []);
  },
};

interface ProductPage {
  /** The library. */
  cuuid: string;
  updated_after: string;
  from: number;
  size: number;
}

export const productsAPI = {
  /** Products that were changed after a time, and how many there are in all. */
  async fetchProducts(page: ProductPage): Promise<{ count: number; docs: object[] }> {
    const answer = await ask(config.server.productsURL, { ...latestLast, ...page });
    const { count } = toRecord(answer);
    if (count === 0) return { count, docs: [] };
    const docs = readDocuments(answer);
    return { count: typeof count === 'number' ? count : 0, docs };
  },

  async update(
    dbid: string,
    body: { composition_details: readonly ProductCompositionDetail[] },
  ): Promise<void> {
    const url = `${config.server.productsURL}/${encode(dbid)}/_update`;
    await CurrentUser.fetchHelper.request('POST', url, body);
  },
};
