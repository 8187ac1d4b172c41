/*
 * Talks to the Corvane service: one request lists its books, the other searches their colours.
 * Both go through ask(), which adds the base address and the time limit, and the answers are read
 * field by field, since their form isn't guaranteed. In the staging environment neither request is
 * sent and both methods answer with empty lists.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { store } from '@/app/state/store';
import { Product } from '@/color/Product';
import { toList, toNumber, toRecord, toText } from '@/lib/json';
import { longestSearchMs } from '../answerInTime';
import { shouldSkipServerTextSearch } from '../online/searchClient';
import type { ProductSearchResult } from '../ProductSearchResult';
import type { CorvaneProductSearch } from './CorvaneProductSearch';

export interface CorvaneBook {
  /** Also tells the book from others. */
  title: string;
  /**
   * The lowest comes first when the filter set sorts the books.
   */
  sortIndex: number;
  info: { en: { group: string } };
}

/** There is no staging service for these libraries. */
const isCorvaneBridgeAvailable = () => store.getState().app.serviceURLs.name !== EnvironmentId.Staging;

/**
 * Uses the same limit as the other searches, given to the request itself. Failures reach the
 * caller as rejections.
 */
const ask = (method: string, path: string, body?: unknown) =>
  CurrentUser.fetchHelper.request(method, `${config.corvane.base_url}${path}`, body, {
    includeSubID: true,
    limitMs: longestSearchMs,
  });

/**
 * A book with missing fields is kept: its texts become '' and its index 0, which sorts it before
 * books with positive indexes.
 */
function toBook(json: unknown): CorvaneBook {
  const { title, sortIndex, info } = toRecord(json);
  const group = toText(toRecord(toRecord(info).en).group) ?? '';
  return { title: toText(title) ?? '', sortIndex: toNumber(sortIndex) ?? 0, info: { en: { group } } };
}

function toResult(json: unknown): ProductSearchResult {
  const { product: productJson, delta_e, matching_batch } = toRecord(json);
  const product = Product.fromJSON(productJson);
  // Marks where the product comes from; set before the product is wrapped for the result.
  product.source = 'corvane-bridge-api';
  // The optional lab values and match details stay unset, as only the difference and the batch are
  // read from this answer.
  return {
    delta_e: toNumber(delta_e),
    matching_batch: toText(matching_batch),
    productWithSelectedColor: product.asWrapper(),
  };
}

/** The service behind the Corvane libraries, which are searched nowhere else. */
export const CorvaneBridgeAPI = {
  async fetchBooks(): Promise<{ books: CorvaneBook[] }> {
    // An empty list is also what a service without books would give, so callers can't tell the two
    // apart.
    if (!isCorvaneBridgeAvailable()) return { books: [] };
    return { books: toList(toRecord(await ask('GET', '/books')).books).map(toBook) };
  },

  async search(search: CorvaneProductSearch): Promise<ProductSearchResult[]> {
    // Too short a text gives an empty result here, not an error. A caller that wants to tell the
    // user must check beforehand, as the search hook does with assertLongText().
    const isTooShort = shouldSkipServerTextSearch(search.text_term ?? undefined, search.color_term);
    if (isTooShort || !isCorvaneBridgeAvailable()) return [];
    // The search is passed as an object; its toJSON() decides what is sent when the body is turned
    // into JSON.
    return toList(await ask('POST', '/colors', search)).map(toResult);
  },
};
