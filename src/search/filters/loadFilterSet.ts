import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { storeActions } from '@/app/state/storeActions';
import { type FilterDescriptor, isSameFilter } from '@/color/FilterDescriptor';
import { byTranslatedValue, type ProductFilterSet } from '@/color/ProductFilterSet';
import { waitAtMost } from '@/lib/waitAtMost';
import { themeProvider } from '@/theme/themeManager';
import { onlineModeForSub } from '../packages/onlineModeForSub';
import { ProductManager } from '../packages/ProductManager';
import { readStoredFilterSet } from './storedFilterSet';

/** Searches wait for the filters. */
const patienceMs = 5000;

export const filterSetKey = (subscriptionId: number) => `${subscriptionId}-color_match_filterSet`;

/** What the library has lost is dropped, as nothing would be found with it. */
async function select(filterSet: ProductFilterSet, chosen: readonly FilterDescriptor[]): Promise<void> {
  const known = chosen.filter((filter) => filterSet.allFilters.some(isSameFilter(filter)));
  filterSet.selectedFilters = known.slice(0, -1);
  // The edition's own choice has narrowed them.
  filterSet.availableFilters = filterSet.allFilters.toSorted(byTranslatedValue);
  // With the last one the library works out what is left to choose beside all of them.
  for (const last of known.slice(-1)) await filterSet.selectFilter(last);
}

async function filtersOfLibrary(
  { id, package_id }: ProductSubscription,
  chosen?: readonly FilterDescriptor[],
): Promise<ProductFilterSet> {
  const [online_mode] = await onlineModeForSub();
  const filterSet = await ProductManager.fetchAllFilters({
    isInspirationFilterSet: false,
    online_mode,
    // The native library may still be started for another package.
    package_id: String(package_id),
    subscription_id: String(id),
  });
  await themeProvider.options.defaultFilters?.(filterSet);
  if (chosen) await select(filterSet, chosen);
  return filterSet;
}

async function filterSetOf(subscription: ProductSubscription, latest?: ProductFilterSet) {
  const kept =
    latest ??
    (themeProvider.options.clearFiltersOnAppClose
      ? undefined
      : await readStoredFilterSet(filterSetKey(subscription.id)));
  const loading = filtersOfLibrary(subscription, kept?.selectedFilters);
  if (!kept) return loading;
  return (await waitAtMost(patienceMs, loading).catch(() => undefined)) ?? kept;
}

/**
 * The filters for colour matches in the active package, which the central store then holds too. The library says what
 * there is to choose; the choice is that of the `latest` set, else the stored one.
 */
export async function loadFilterSet(latest?: ProductFilterSet): Promise<ProductFilterSet | undefined> {
  const { active_subscription } = CurrentUser;
  if (!active_subscription) return undefined;
  const filterSet = await filterSetOf(active_subscription, latest);
  // Meanwhile the user can have chosen another package, whose filters are on their way.
  if (CurrentUser.active_subscription?.id === active_subscription.id) storeActions.setFilterSet(filterSet);
  return filterSet;
}
