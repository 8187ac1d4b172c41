/*
 * Puts the set into the central store at once, then saves it as JSON for the active subscription,
 * and last, in the Brantix edition, hands on the chosen brands.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { setBrantixSelectedBrands } from '@/app/settings/selectedBrands';
import { storeActions } from '@/app/state/storeActions';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { keyValue } from '@/platform/keyValue';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { filterSetKey } from './loadFilterSet';

/** Keeps the user's filters for colour matches over a restart, in editions that don't begin anew. */
export async function keepFilters(filterSet: ProductFilterSet): Promise<void> {
  storeActions.setFilterSet(filterSet);
  const { active_subscription } = CurrentUser;
  if (active_subscription && !themeProvider.options.clearFiltersOnAppClose) {
    await keyValue.set(filterSetKey(active_subscription.id), JSON.stringify(filterSet));
  }
  if (!themeManager.isBrantix) return;
  // Keys are compared without regard to case, so 'Brand' counts too. Filters without a value add
  // nothing.
  const brands = filterSet.selectedFilters.filter(({ k }) => k.toLowerCase() === 'brand');
  await setBrantixSelectedBrands(brands.flatMap(({ v }) => v || []));
}
