import { CurrentUser } from '@/account/CurrentUser';
import { storeActions } from '@/app/state/storeActions';
import type { OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { onlineModeForSub } from '../onlineModeForSub';
import { ProductManager } from '../ProductManager';
import { readStoredFilterSet } from './storedFilterSet';

export const filterSetKey = (subscriptionId: number) => `${subscriptionId}-color_match_filterSet`;

const fetchFilterSet = (online_mode: OnlineMode) =>
  ProductManager.fetchAllFilters({ isInspirationFilterSet: false, online_mode });

/** Online and offline the library's filters can differ; what both know stays selected. */
async function inOtherMode(stored: ProductFilterSet, mode: OnlineMode): Promise<ProductFilterSet> {
  const fresh = await fetchFilterSet(mode);
  fresh.selectedFilters = stored.selectedFilters.filter(({ k, v }) =>
    fresh.allFilters.some((known) => known.k === k && known.v === v),
  );
  return fresh;
}

async function freshFilterSet(mode: OnlineMode): Promise<ProductFilterSet> {
  const fresh = await fetchFilterSet(mode);
  await themeProvider.options.defaultFilters?.(fresh);
  return fresh;
}

async function filterSetOf(subscriptionId: number): Promise<ProductFilterSet> {
  const [mode] = await onlineModeForSub();
  const stored = themeProvider.options.clearFiltersOnAppClose
    ? undefined
    : await readStoredFilterSet(filterSetKey(subscriptionId));
  if (!stored) return freshFilterSet(mode);
  return themeManager.isBrantix && stored.online_mode !== mode ? inOtherMode(stored, mode) : stored;
}

/** The filters for colour matches in the active package, which the central store then holds too. */
export async function loadFilterSet(): Promise<ProductFilterSet | undefined> {
  const { active_subscription } = CurrentUser;
  if (!active_subscription) return undefined;
  const filterSet = await filterSetOf(active_subscription.id);
  // Meanwhile the user can have chosen another package, whose filters are on their way.
  if (CurrentUser.active_subscription?.id === active_subscription.id) storeActions.setFilterSet(filterSet);
  return filterSet;
}
