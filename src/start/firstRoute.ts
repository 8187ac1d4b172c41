import { CurrentUser } from '@/account/CurrentUser';
import { userHasSelectedColorZephorBrands } from '@/app/settings/selectedBrands';
import { waitAtMost } from '@/lib/waitAtMost';
import type { RouteTarget } from '@/navigation/RouteParams';
import { hasBrandPackages } from '@/search/brands/packageBrands';
import { themeManager } from '@/theme/themeManager';
import { requiredDownload } from './requiredDownload';

/** A library that nobody can tell of by then comes after the introduction. */
const longestWaitMs = 5000;

/** Where a signed-in user goes once the app is ready. */
export async function firstRoute(): Promise<RouteTarget> {
  if (themeManager.isColorZephor && hasBrandPackages() && !(await userHasSelectedColorZephorBrands())) {
    return { routeName: 'BrandSelectionScreen' };
  }
  if (CurrentUser.hasCompletedGettingStarted === true) return { routeName: 'Main' };
  const download = await waitAtMost(longestWaitMs, requiredDownload()).catch(() => undefined);
  if (download) return { routeName: 'DownloadProducts', params: download };
  return { routeName: 'Onboarding', params: { onCompleteAction: 'resetToMain' } };
}
