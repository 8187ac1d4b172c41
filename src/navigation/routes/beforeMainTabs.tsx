/*
 * Shows a tour, a choice of brands and a package download, each as a ComingPage with one button.
 * What the button starts is awaited before the app moves on, so the next page finds the result.
 * The tour leads to Main; the brands, and a download without a handler of its own, lead back to
 * AuthCheckScreen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { strings } from '@/i18n/strings';
import { ProductManager } from '@/search/ProductManager';
import { navigationService } from '../navigationService';
import { useNavigationParam } from '../useNavigationParam';
import { ComingPage } from './ComingPage';
import type { ScreenProps } from './route';

/** The three pages that can stand between signing in and the main tabs. */

export function Onboarding() {
  async function complete() {
    CurrentUser.hasCompletedGettingStarted = true;
    await CurrentUser.save();
    navigationService.resetNavTo('Main');
  }
  return <ComingPage text="A short tour of the app will stand here." onContinue={() => void complete()} />;
}

async function selectAllBrands() {
  await setColorZephorSelectedBrands([]);
  navigationService.resetToAuthCheckScreen();
}

export function BrandSelectionScreen() {
  const navigation = useNavigation();
  // Setting the parameter makes this true, so the effect does nothing on its next run.
  const hasHandler = useNavigationParam('handleDone') !== undefined;
  useEffect(() => {
    // The check mark in the header does the same as the button.
    if (!hasHandler) navigation.setParams({ handleDone: selectAllBrands });
  }, [navigation, hasHandler]);
  return <ComingPage text={strings.onboarding.selecting_brands} onContinue={() => void selectAllBrands()} />;
}

/** Without the library of this package the user needs another one. */
export function leaveDownload(navigation: ScreenProps['navigation']) {
  // Goes back where there is a page to return to; otherwise the stack is replaced.
  if (navigation.canGoBack()) navigation.goBack();
  else navigationService.resetNavTo('SelectSubscription');
}

export function DownloadView() {
  const navigation = useNavigation();
  const onProductDownloadComplete = useNavigationParam('onProductDownloadComplete');
  // Undefined means idle. 0 already means working, so isWorking compares with undefined instead of
  // testing for truth.
  const [percent, setPercent] = useState<number>();
  const [hasFailed, setHasFailed] = useState(false);

  async function download() {
    const { active_subscription } = CurrentUser;
    if (!active_subscription) return;
    setHasFailed(false);
    setPercent(0);
    // The two numbers differ in role: id goes out as subscription_id, package_id under its own
    // name.
    const { id, package_id } = active_subscription;
    const urls = CurrentUser.buildSubscriptionWithPublishedURLS(active_subscription);
    try {
      await ProductManager.download(({ progress }) => setPercent(progress), {
        urls,
        package_id,
        subscription_id: id,
      });
    } catch {
      setHasFailed(true);
      // The finally block still runs on this return, so the button works again for another try,
      // and no page is left.
      return;
    } finally {
      setPercent(undefined);
    }
    // Whoever opened the page may have passed a handler; then the page only closes, if it is still
    // in front, and the handler decides what follows.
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
