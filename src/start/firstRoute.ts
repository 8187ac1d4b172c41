/*
 * Picks the first screen from the edition, the brand choice and the onboarding record.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { userHasSelectedColorZephorBrands } from '@/app/settings/selectedBrands';
import type { RouteTarget } from '@/navigation/RouteParams';
import { hasBrandPackages } from '@/search/brands/packageBrands';
import { themeManager } from '@/theme/themeManager';

/** Where a signed-in user goes once the app is ready. */
export async function firstRoute(): Promise<RouteTarget> {
  // Brands go before onboarding. The saved selection is looked up last, and not at all when either
  // of the first two tests fails.
  if (themeManager.isColorZephor && hasBrandPackages() && !(await userHasSelectedColorZephorBrands())) {
    return { routeName: 'BrandSelectionScreen' };
  }
  // Anything but true, undefined included, leads to onboarding.
  if (CurrentUser.hasCompletedGettingStarted === true) return { routeName: 'Main' };
  return { routeName: 'Onboarding', params: { onCompleteAction: 'resetToMain' } };
}
