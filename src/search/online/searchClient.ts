/*
 * Talks to the search service with a configuration handed in by the caller and needs no app state.
 * A search or a filter selection is put into the service's form, sent by post, and the answer is
 * parsed into rows or descriptors. A failed status becomes an exception that reaches the caller,
 * while a text that is too short gives an empty list without any request.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { toList, toRecord } from '@/lib/json';
import { fetch as platformFetch } from '@/platform/fetch';
import type { ProductSearchJSON, SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import { longestSearchMs } from '../answerInTime';
import { mergeCaseInsensitiveFilters, parseServerFilters } from './parseServerFilters';
import { parseServerResult } from './parseServerResult';
import { toFilterAttributes, toServerRequest } from './toServerRequest';

/** The search service as somebody reaches it. */
export interface SearchClientConfig {
  baseURL: string;
  headers: Record<string, string>;
  fetch?: typeof platformFetch;
  signal?: AbortSignal;
}

export interface OnlineFilterResult {
  allFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  /** What still makes sense for the selection. */
  availableFilters: FilterDescriptor[];
}

/** The service finds nothing useful for shorter texts. */
export const MIN_SERVER_TEXT_TERM_LENGTH = 3;

/**
 * Placeholders and outer spaces don't count: '**ab*' leaves 2 characters and is skipped, 'abc'
 * leaves 3 and is asked. Spreading the text counts an emoji made of one code point once, where
 * length would say 2. With a colour, or with no text at all, the search goes ahead.
 */
export const shouldSkipServerTextSearch = (textTerm?: string, colorTerm?: unknown): boolean =>
  Boolean(textTerm) &&
  !colorTerm &&
  [...(textTerm ?? '').replaceAll('*', '').trim()].length < MIN_SERVER_TEXT_TERM_LENGTH;

export function requestHeaders(headers: Record<string, string>): Record<string, string> {
  // Header names ignore case, so a caller's 'accept' has to keep the default 'Accept' from being
  // added beside it.
  const names = new Set(Object.keys(headers).map((name) => name.toLowerCase()));
  return {
    ...headers,
    ...(!names.has('accept') && { Accept: 'application/json' }),
    ...(!names.has('content-type') && { 'Content-Type': 'application/json' }),
  };
}

async function post(
  { baseURL, headers, fetch = platformFetch, signal }: SearchClientConfig,
  path: string,
  body: unknown,
  what: string,
) {
  // The paths begin with a slash, so one at the end of baseURL is cut off to avoid a double slash.
  const answer = await fetch(baseURL.replace(/\/$/, '') + path, {
    method: 'POST',
    headers: requestHeaders(headers),
    body: JSON.stringify(body),
    signal,
    limitMs: longestSearchMs,
  });
  if (!answer.ok) throw new Error(`${what} failed with status ${answer.status}: ${await answer.text()}`);
  return toRecord(await answer.json());
}

export async function executeOnlineSearchWithConfig(
  search: ProductSearchJSON,
  config: SearchClientConfig,
): Promise<SearchResultRow[]> {
  if (shouldSkipServerTextSearch(search.text_term, search.color_term)) return [];
  const body = { search: toServerRequest(search), options: { disable_color_zephor_unification: true } };
  const { products } = await post(config, '/search2', body, 'Online search');
  return toList(products).map(parseServerResult);
}

const filterRequest =
  (path: string, what: string) =>
  async (filters: readonly FilterDescriptor[], config: SearchClientConfig): Promise<OnlineFilterResult> => {
    const body = { filter: { attributes: toFilterAttributes(filters) } };
    const answer = await post(config, path, body, what);
    // The full and the available list are joined over differing capitals; the current selection
    // keeps the spellings that the service sent.
    const { all_filters, current_filters, available_filters } = answer;
    return {
      allFilters: mergeCaseInsensitiveFilters(parseServerFilters(all_filters)),
      selectedFilters: parseServerFilters(current_filters),
      availableFilters: mergeCaseInsensitiveFilters(parseServerFilters(available_filters)),
    };
  };

export const fetchOnlineFiltersWithConfig = filterRequest('/filters2', 'Online filter fetch');
export const fetchOnlineInspirationFiltersWithConfig = filterRequest(
  '/filters/inspirations',
  'Online inspiration filter fetch',
);
