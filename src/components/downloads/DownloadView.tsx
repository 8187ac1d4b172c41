import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { ComingPage } from '@/navigation/ComingPage';
import { navigationService } from '@/navigation/navigationService';
import type { ScreenProps } from '@/navigation/route';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { setBrantixOfflineSearchEnabled } from '@/search/brantixOfflineSearch';
import { ProductManager } from '@/search/ProductManager';

/** Without the library of this package the user needs another one. */
export function leaveDownload(navigation: ScreenProps['navigation']) {
  if (navigation.canGoBack()) navigation.goBack();
  else navigationService.resetNavTo('SelectSubscription');
}

export function DownloadView() {
  const navigation = useNavigation();
  const onProductDownloadComplete = useNavigationParam('onProductDownloadComplete');
  const subscriptionForDownload = useNavigationParam<ProductSubscription>('subscriptionForDownload');
  const enableBrantixOfflineSearch = useNavigationParam<boolean>('enableBrantixOfflineSearch');
  const [percent, setPercent] = useState<number>();
  const [hasFailed, setHasFailed] = useState(false);

  async function download() {
    const subscription = subscriptionForDownload ?? CurrentUser.active_subscription;
    if (!subscription) return;
    setHasFailed(false);
    setPercent(0);
    const { id, package_id } = subscription;
    const urls = CurrentUser.buildSubscriptionWithPublishedURLS(subscription);
    try {
      await ProductManager.download(({ progress }) => setPercent(progress), {
        urls,
        package_id,
        subscription_id: id,
      });
      if (enableBrantixOfflineSearch) await setBrantixOfflineSearchEnabled(subscription, true);
    } catch {
      setHasFailed(true);
      return;
    } finally {
      setPercent(undefined);
    }
    if (typeof onProductDownloadComplete !== 'function') {
      navigationService.resetToAuthCheckScreen();
      return;
    }
    // The download goes on when the user has left the page.
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    onProductDownloadComplete();
  }

  const isWorking = percent !== undefined;
  const { common, errors, products } = strings;
  const idleText = hasFailed ? errors.download_failed_text : common.download_required_detail;
  return (
    <ComingPage
      text={isWorking ? `${products.package_download_please_wait} ${Math.round(percent)} %` : idleText}
      isWorking={isWorking}
      onContinue={() => !isWorking && void download()}
    />
  );
}
