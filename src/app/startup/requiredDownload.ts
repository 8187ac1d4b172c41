import { CurrentUser } from '@/account/CurrentUser';
import { EnvironmentId } from '@/account/environments';
import { userHasSelectedColorZephorBrands } from '@/app/settings/selectedBrands';
import { store } from '@/app/state/store';
import { navigationService } from '@/navigation/navigationService';
import { onlineModeForSub } from '@/search/onlineModeForSub';
import { ProductManager } from '@/search/ProductManager';
import { themeManager } from '@/theme/themeManager';

const isStaging = () => store.getState().app.serviceURLs.name === EnvironmentId.Staging;

/** Parameters of the download page when the active package is searched offline and its library must be loaded. */
export async function requiredDownload(): Promise<object | undefined> {
  if (themeManager.isColorZephor && !(await userHasSelectedColorZephorBrands())) return undefined;
  const { active_subscription } = CurrentUser;
  const [, isOnline] = await onlineModeForSub(active_subscription);
  if (isOnline || !active_subscription) return undefined;

  const { id, package_id } = active_subscription;
  const urls = CurrentUser.buildSubscriptionWithPublishedURLS(active_subscription);
  if (await ProductManager.isDownloadRequired({ urls, package_id, subscription_id: id })) return {};
  if (!isStaging() || !(await ProductManager.isStagingDownloadRequired(package_id))) return undefined;
  return {
    async onProductDownloadComplete() {
      await ProductManager.onStagingDownloadComplete(package_id);
      navigationService.resetNavTo('AuthCheckScreen');
    },
  };
}
