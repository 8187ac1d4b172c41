import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { storeActions } from '@/app/state/storeActions';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { onlineModeForSub } from '../packages/onlineModeForSub';
import { ProductManager } from '../packages/ProductManager';
import { readStoredFilterSet } from './storedFilterSet';

export const filterSetKey = (subscriptionId: number) => `${subscriptionId}-color_match_filterSet`;

async function filterSetOf({ id, package_id }: ProductSubscription): Promise<ProductFilterSet> {
  const [online_mode] = await onlineModeForSub();
  const stored = themeProvider.options.clearFiltersOnAppClose
    ? undefined
    : await readStoredFilterSet(filterSetKey(id));
  if (stored && (!themeManager.isBrantix || stored.online_mode === online_mode)) return stored;

  const fresh = await ProductManager.fetchAllFilters({
    isInspirationFilterSet: false,
    online_mode,
    // The native library may still be started for another package.
    package_id: String(package_id),
    subscription_id: String(id),
  });
  if (stored) {
    // Online and offline the library's filters can differ; what both know stays selected.
    fresh.selectedFilters = stored.selectedFilters.filter(({ k, v }) =>
      fresh.allFilters.some((known) => known.k === k && known.v === v),
    );
  } else {
    await themeProvider.options.defaultFilters?.(fresh);
  }
  return fresh;
}

/** The filters for colour matches in the active package, which the central store then holds too. */
export async function loadFilterSet(): Promise<ProductFilterSet | undefined> {
  const { active_subscription } = CurrentUser;
  if (!active_subscription) return undefined;
  const filterSet = await filterSetOf(active_subscription);
  // Meanwhile the user can have chosen another package, whose filters are on their way.
  if (CurrentUser.active_subscription?.id === active_subscription.id) storeActions.setFilterSet(filterSet);
  return filterSet;
}
