import { CurrentUser } from '@/account/CurrentUser';
import { userHasSelectedColorZephorBrands } from '@/app/settings/selectedBrands';
import { themeManager } from '@/theme/themeManager';

/** Where a signed-in user goes once the app is ready. */
export async function firstRoute(): Promise<{ name: string; params?: object }> {
  if (themeManager.isColorZephor && !(await userHasSelectedColorZephorBrands())) {
    return { name: 'BrandSelectionScreen' };
  }
  if (CurrentUser.hasCompletedGettingStarted === true) return { name: 'Main' };
  return { name: 'Onboarding', params: { onCompleteAction: 'resetToMain' } };
}
