/*
 * Sends a colour to where similar ones are looked up. The searches leave it in the store as the
 * pending search and bring the `color_match` tab forward, differing in the result tab they ask
 * for; `loadIntoInspirations` hands it over as a route parameter instead.
 */
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { PendingColorSearch } from '@/app/state/slices/app';
import { storeActions } from '@/app/state/storeActions';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ensureOnlineSearchAvailable } from '@/search/packages/ensureOnlineSearchAvailable';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { navigationService } from '../navigationService';
import type { Navigator } from '../topNavigator';
import { showMainTab } from './mainTab';

/**
 * The searches do nothing without a colour, while `loadIntoInspirations` passes an empty value on.
 */
type Wrapper = ColorWrapper | null | undefined;

function searchFor(searchWrapper: ColorWrapper, how: PendingColorSearch) {
  storeActions.setPendingColorSearch({ ...how, searchWrapper });
  showMainTab('color_match');
}

export async function loadIntoColorSearch(_navigation: unknown, wrapper: Wrapper): Promise<void> {
  // The order matters: without a colour the availability is never asked for. If the answer is no,
  // neither the store nor the tab changes.
  if (!wrapper || !(await ensureOnlineSearchAvailable())) return;
  searchFor(wrapper, {
    // Where people choose the tab themselves, it stays.
    searchTab: themeProvider.options.enableLibraryTabs ? undefined : SearchResultTabKeys.default,
    forceOnline: themeManager.searchesExpensiveMatchesOnline,
  });
}

/**
 * Acts at once, without waiting for an availability check, and names its result tab whatever
 * `enableLibraryTabs` says.
 */
export function loadIntoCorvaneColorSearch(_navigation: unknown, wrapper: Wrapper): void {
  if (wrapper) searchFor(wrapper, { searchTab: SearchResultTabKeys.corvane });
}

export function loadIntoRalColorSearch(_navigation: unknown, wrapper: Wrapper): void {
  if (wrapper) searchFor(wrapper, { searchTab: SearchResultTabKeys.ral });
}

export const loadIntoInspirations = (navigation: Navigator, searchWrapper: Wrapper): void =>
  navigationService.navigate({
    routeName: 'Dudurur',
    params: { screen: 'Dudurur', params: { searchWrapper } },
    nav: navigation,
  });
