/*
 * Connects the search client to the running app: every call reads the service address, the device
 * and the user's session afresh and builds a client configuration from them. The calls differ in
 * the package they ask. A search can name one in its options, a filter fetch can be given one, and
 * inspiration filters come from the active one. None of them looks at isOnlineSearchAvailable, so
 * that is left to the caller.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { store } from '@/app/state/store';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { toText } from '@/lib/json';
import { host } from '@/platform/host';
import { getDeviceInfo } from '@/platform/ids/installId';
import type { ProductSearchJSON, SearchResultRow } from '@/platform/nativeModules/QuilletColor.types';
import {
  executeOnlineSearchWithConfig,
  fetchOnlineFiltersWithConfig,
  fetchOnlineInspirationFiltersWithConfig,
  type OnlineFilterResult,
  type SearchClientConfig,
} from './searchClient';
import { searchFetch } from './searchFetch';

export const getSearchServiceURL = (): string => store.getState().app.serviceURLs.search_service;

export async function getSearchHeaders(): Promise<Record<string, string>> {
  const { uuid } = await getDeviceInfo();
  // Read after the wait for the device id, so a session that changes during that wait is sent in
  // its new state.
  const { session_token, active_subscription } = CurrentUser;
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    CAST: config.api_token,
    CASP: config.platform_id,
    Device: uuid,
    AppVersion: host.appVersion,
    OS: host.os,
    ...(session_token && { 'Session-Token': session_token }),
    ...(active_subscription && { 'Cas-Sub-Id': String(active_subscription.id) }),
  };
}

/** Without an id the active package is meant. */
async function client(subscriptionId?: string): Promise<SearchClientConfig> {
  // A given id replaces the Cas-Sub-Id of the active package, because the later key wins in the
  // spread below. searchFetch gets the same session token that the headers carry, or undefined
  // when there is none.
  const headers = await getSearchHeaders();
  return {
    baseURL: getSearchServiceURL(),
    headers: subscriptionId ? { ...headers, 'Cas-Sub-Id': subscriptionId } : headers,
    fetch: searchFetch(headers['Session-Token']),
  };
}

export const isOnlineSearchAvailable = (): boolean =>
  Boolean(CurrentUser.session_token && CurrentUser.active_subscription);

export const executeOnlineSearch = async (search: ProductSearchJSON): Promise<SearchResultRow[]> =>
  executeOnlineSearchWithConfig(search, await client(toText(search.color_search_opts?.subscription_id)));

export const fetchOnlineFilters = async (
  selected: readonly FilterDescriptor[] = [],
  { subscription_id }: { subscription_id?: string } = {},
): Promise<OnlineFilterResult> => fetchOnlineFiltersWithConfig(selected, await client(subscription_id));

export const fetchOnlineInspirationFilters = async (
  selected: readonly FilterDescriptor[] = [],
): Promise<OnlineFilterResult> => fetchOnlineInspirationFiltersWithConfig(selected, await client());
