import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ProductManager } from './ProductManager';
import { startLibrary } from './startLibrary';

interface DownloadHandlers {
  onProductDownloadComplete?: () => void;
  onProductDownloadCancelled?: () => void;
}

interface LoadOptions {
  /** The active package. */
  subscription: ProductSubscription;
  onComplete: () => void;
  onCancelled: () => void;
  navigation: { navigate(routeName: 'DownloadProducts', params: DownloadHandlers): void };
}

async function start(subscription: ProductSubscription) {
  const { has_inspirations } = await startLibrary(subscription, themeManager.isPelmont);
  if (CurrentUser.active_subscription) CurrentUser.active_subscription.has_inspirations = has_inspirations;
}

/** Whoever cancels a download can be back at the package of before, whose library has to answer again. */
async function startActiveLibrary() {
  if (CurrentUser.active_subscription) await start(CurrentUser.active_subscription);
}

/** Starts the library of a package that the user has just switched to; one that is missing is downloaded first. */
export async function loadSubscription({ subscription, onComplete, onCancelled, navigation }: LoadOptions) {
  await start(subscription);
  const { active_subscription } = CurrentUser;
  if (themeProvider.options.onlineOnly || !active_subscription) {
    onComplete();
    return;
  }
  const isDownloadRequired = await ProductManager.isDownloadRequired({
    urls: subscription.published_urls ?? [],
    package_id: active_subscription.package_id,
    subscription_id: active_subscription.id,
  });
  if (!isDownloadRequired) {
    onComplete();
    return;
  }
  navigation.navigate('DownloadProducts', {
    onProductDownloadComplete: onComplete,
    onProductDownloadCancelled: () => void startActiveLibrary().then(onCancelled, onCancelled),
  });
}
