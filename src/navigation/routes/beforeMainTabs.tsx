import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { ProductManager } from '@/search/ProductManager';
import { navigationService } from '../navigationService';
import { ComingPage } from './ComingPage';
import { paramsOf, type ScreenProps } from './route';

/** The three pages that can stand between signing in and the main tabs. */

export function Onboarding() {
  async function complete() {
    CurrentUser.hasCompletedGettingStarted = true;
    await CurrentUser.save();
    navigationService.resetNavTo('Main');
  }
  return <ComingPage text="A short tour of the app will stand here." onContinue={() => void complete()} />;
}

export function BrandSelectionScreen() {
  async function complete() {
    await setColorZephorSelectedBrands([]);
    navigationService.resetToAuthCheckScreen();
  }
  return <ComingPage text="Here you will choose your paint brands." onContinue={() => void complete()} />;
}

export function DownloadView(props: Required<ScreenProps>) {
  const [percent, setPercent] = useState<number>();
  const [hasFailed, setHasFailed] = useState(false);

  async function download() {
    const { active_subscription } = CurrentUser;
    if (!active_subscription) return;
    setHasFailed(false);
    setPercent(0);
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
      return;
    } finally {
      setPercent(undefined);
    }
    const { onProductDownloadComplete } = paramsOf(props);
    if (typeof onProductDownloadComplete === 'function') onProductDownloadComplete();
    else navigationService.resetToAuthCheckScreen();
  }

  const isWorking = percent !== undefined;
  const text = isWorking
    ? `Downloading the product library … ${Math.round(percent)} %`
    : hasFailed
      ? 'The download has failed. Please try again.'
      : 'The product library will be downloaded to this phone.';
  return <ComingPage text={text} isWorking={isWorking} onContinue={() => !isWorking && void download()} />;
}
