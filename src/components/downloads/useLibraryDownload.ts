/*
 * Fetches the size of a library, asks first if it is large, downloads it and reports to the page
 * that wanted it. The path runs from checkSize to download and then complete, while failures offer
 * a retry or giveUp. Refs hold what late answers must see at once: whether they still count, and
 * whether the result was reported. Leaving is separate from reporting: hasEnded is set, and an
 * effect goes back when this page is in front.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { dialogs } from '@/platform/dialogs';
import { setBrantixOfflineSearchEnabled } from '@/search/packages/brantixOfflineSearch';
import { ProductManager } from '@/search/packages/ProductManager';
import { humanReadableSize } from './humanReadableSize';

/** Above it, the user may want to wait for a network without costs. */
const askAboveBytes = 20_000_000;

/** Brings a package's library onto the phone, and leads on from the page. */
export function useLibraryDownload() {
  const navigation = useNavigation();
  const given = useNavigationParam<ProductSubscription>('subscriptionForDownload');
  const isForOfflineSearch = useNavigationParam<boolean>('enableBrantixOfflineSearch');
  const onComplete = useNavigationParam<() => void>('onProductDownloadComplete');
  const onCancelled = useNavigationParam<() => void>('onProductDownloadCancelled');
  const [progress, setProgress] = useState(0);
  /** Whether answers still count. */
  const isActive = useRef(false);
  // Set once offline search is switched on for the package. From then on, leaving the page no
  // longer cancels the download.
  const isStored = useRef(false);
  /** Whether the page that asked for the library knows how it went. */
  const hasReported = useRef(false);
  const [hasEnded, setEnded] = useState(false);

  // An instrument that connects may have opened its own page above this one.
  const isInFront = useIsFocused();
  // Runs again when the focus returns, so a page that ended while covered closes as soon as it is
  // in front.
  useEffect(() => {
    if (hasEnded && isInFront) goBackIfInFront(navigation);
  }, [hasEnded, isInFront, navigation]);

  // Reports the cancelling and ends the page. Since hasReported is set first, neither a late
  // complete nor the cleanup reports again.
  function leave() {
    isActive.current = false;
    hasReported.current = true;
    onCancelled?.();
    setEnded(true);
  }

  // The way out after a failure or a refused download. The last subscription is restored before
  // the opener hears of it, and an error in that step doesn't keep the user here.
  async function giveUp() {
    isActive.current = false;
    // The package of before still has its library.
    if (!given && !isForOfflineSearch) await CurrentUser.activateLastSubscription().catch(() => {});
    leave();
  }

  function complete() {
    // The library can have been complete before it heard of the end.
    if (hasReported.current) return;
    // Set before the callback, so the cleanup on unmounting doesn't report this download as
    // cancelled too.
    hasReported.current = true;
    setEnded(true);
    onComplete?.();
  }

  async function download(subscription: ProductSubscription) {
    // Also guards the buttons of the alerts, which can be pressed after the page has ended.
    if (!isActive.current) return;
    const { id, package_id, published_urls } = subscription;
    // A subscription that already carries its published addresses is used as it is; otherwise they
    // are built from it.
    const urls = published_urls ?? CurrentUser.buildSubscriptionWithPublishedURLS(subscription);
    try {
      // The callback can still fire after cancelling, so progress is taken only while the page is
      // active.
      await ProductManager.download((event) => isActive.current && setProgress(event.progress), {
        urls,
        package_id,
        subscription_id: id,
      });
      if (isForOfflineSearch) {
        // Someone who left during the download doesn't get offline search switched on afterwards.
        if (!isActive.current) return;
        await setBrantixOfflineSearchEnabled(subscription, true);
        isStored.current = true;
      }
    } catch {
      // Cancelling may itself make the download fail; then no alert is shown.
      if (isActive.current) showFailure(subscription);
      return;
    }
    complete();
  }

  function showFailure(subscription: ProductSubscription) {
    // The view hides its progress at 0, so nothing seems to run behind the alert.
    setProgress(0);
    const { download_failed_title, download_failed_text } = strings.errors;
    dialogs.alert(download_failed_title, download_failed_text, [
      { text: strings.buttons.retry, onPress: () => void download(subscription) },
      { text: strings.buttons.cancel, style: 'destructive', onPress: () => void giveUp() },
    ]);
  }

  async function checkSize() {
    // A package given by the opener goes before the active one.
    const subscription = given ?? CurrentUser.active_subscription;
    if (!subscription) return;
    let bytes: number;
    try {
      bytes = await CurrentUser.fetchHelper.requestDownloadSize(subscription);
    } catch {
      // An answer that comes after leaving opens no alert.
      if (!isActive.current) return;
      Alerts.InternetConnectionRequiredAlert.show(
        () => void checkSize(),
        () => void giveUp(),
      );
      return;
    }
    if (!isActive.current) return;
    // Exactly 20,000,000 bytes start at once. A library of 25,300,000 bytes asks first and names
    // the size as 25.3MB.
    if (bytes <= askAboveBytes) {
      await download(subscription);
      return;
    }
    const { download_required, download_required_detail } = strings.common;
    dialogs.alert(download_required({ size: humanReadableSize(bytes) }), download_required_detail, [
      { text: strings.buttons.download, onPress: () => void download(subscription) },
      { text: strings.buttons.cancel, style: 'destructive', onPress: () => void giveUp() },
    ]);
  }

  const start = useEffectEvent(() => {
    isActive.current = true;
    void checkSize();
  });
  // Runs on unmounting, however the page was left. If nothing was reported yet, as after a swipe
  // back, it counts as cancelled.
  const end = useEffectEvent(() => {
    isActive.current = false;
    if (!hasReported.current) onCancelled?.();
    // Only a download for offline search is stopped here; for other downloads it takes the cancel
    // button.
    if (isForOfflineSearch && !isStored.current) void ProductManager.cancelDownload();
  });
  useEffect(() => {
    start();
    return () => end();
  }, []);

  // Answers are switched off before the download is stopped, so the failure this may cause stays
  // silent.
  function cancel() {
    isActive.current = false;
    void ProductManager.cancelDownload();
    leave();
  }

  return { progress, cancel };
}
