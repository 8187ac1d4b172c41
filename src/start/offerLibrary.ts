import { CurrentUser } from '@/account/CurrentUser';
import { EnvironmentId } from '@/account/serviceEnvironments';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { store } from '@/app/state/store';
import { createRequests } from '@/app/waits/createRequests';
import { navigationService } from '@/navigation/navigationService';
import { openPages, whenPagesAllow } from '@/navigation/topNavigator';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { ProductManager } from '@/search/packages/ProductManager';
import { themeManager } from '@/theme/themeManager';
import { initQuilletColor } from './initQuilletColor';

const isStaging = () => store.getState().app.serviceURLs.name === EnvironmentId.Staging;

async function isLibraryDue(subscription: ProductSubscription): Promise<boolean> {
  // It has scans and comparisons only.
  if (themeManager.isDaxmoor) return false;
  const [, isOnline] = await onlineModeForSub(subscription);
  if (isOnline) return false;
  const { id, package_id } = subscription;
  const urls = CurrentUser.buildSubscriptionWithPublishedURLS(subscription);
  if (await ProductManager.isDownloadRequired({ urls, package_id, subscription_id: id })) return true;
  // The staging service has libraries of its own, so each package is loaded from it once.
  return isStaging() && ProductManager.isStagingDownloadRequired(package_id);
}

/** A page above the tabs is the user's own, and the introduction stays until it has been read. */
const isMainPageInFront = (pages: string[]) => pages.length === 1 && pages[0] === 'Main';

const offers = createRequests();

/**
 * Offers the library of the active package above the main page, when it is searched on the phone and missing there or
 * out of date. Whoever declines goes on with what there is, and is asked again at the next start.
 */
export function offerLibrary(): void {
  const isLatest = offers.start();

  async function offer() {
    const subscription = CurrentUser.active_subscription;
    if (!isLatest() || !subscription || !(await isLibraryDue(subscription))) return;
    // Meanwhile the app can have started anew, and the user have signed out or chosen another package.
    if (!isLatest() || CurrentUser.active_subscription?.id !== subscription.id) return;
    if (!isMainPageInFront(openPages())) {
      offerLibrary();
      return;
    }
    navigationService.navigate({
      routeName: 'DownloadProducts',
      params: {
        subscriptionForDownload: subscription,
        onProductDownloadComplete() {
          if (isStaging()) ProductManager.onStagingDownloadComplete(subscription.package_id).catch(() => {});
          // Only the start tells what else the library holds.
          initQuilletColor().catch(() => {});
        },
      },
    });
  }

  // Without an answer the app goes on with the library it has.
  whenPagesAllow(isMainPageInFront, () => void offer().catch(() => {}));
}
