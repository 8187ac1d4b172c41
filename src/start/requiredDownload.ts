import { CurrentUser } from '@/account/CurrentUser';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { store } from '@/app/state/store';
import { navigationService } from '@/navigation/navigationService';
import { openPages, whenPagesAllow } from '@/navigation/topNavigator';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { ProductManager } from '@/search/packages/ProductManager';

/** The staging service has libraries of its own, so each package is loaded from it once. */
async function stagingDownload(packageId: number): Promise<object | undefined> {
  if (store.getState().app.serviceURLs.name !== EnvironmentId.Staging) return undefined;
  if (!(await ProductManager.isStagingDownloadRequired(packageId))) return undefined;
  return {
    async onProductDownloadComplete() {
      await ProductManager.onStagingDownloadComplete(packageId);
      navigationService.resetToAuthCheckScreen();
    },
  };
}

/** Parameters of the download page, when the active package is searched offline and its library must be loaded. */
export async function requiredDownload(): Promise<object | undefined> {
  const { active_subscription } = CurrentUser;
  const [, isOnline] = await onlineModeForSub(active_subscription);
  if (isOnline || !active_subscription) return undefined;

  const { id, package_id } = active_subscription;
  const urls = CurrentUser.buildSubscriptionWithPublishedURLS(active_subscription);
  const download = (await ProductManager.isDownloadRequired({ urls, package_id, subscription_id: id }))
    ? {}
    : await stagingDownload(package_id);
  // Meanwhile the user can have signed out or chosen another package.
  return CurrentUser.active_subscription?.id === id ? download : undefined;
}

/**
 * A page above the tabs is the user's own, and the introduction stays until it has been read. Any other first page leads
 * to a new start, which asks again.
 */
const giveWay = (pages: string[]) => pages.length === 1 && pages[0] === 'Main';

/** Leads to the download page when it is needed, but waits until the user has closed what is open above the tabs. */
export async function leadToRequiredDownload(): Promise<void> {
  const download = await requiredDownload();
  if (!download) return;
  if (giveWay(openPages())) {
    navigationService.resetNavTo('DownloadProducts', download);
    return;
  }
  // Until then the library can have come, or another package have been chosen.
  whenPagesAllow(giveWay, () => void leadToRequiredDownload().catch(() => {}));
}
