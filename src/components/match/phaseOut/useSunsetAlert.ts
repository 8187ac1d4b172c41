/*
 * Shows the phase-out notice one second after the page opens or the active subscription changes,
 * in the edition where isOrvik is set. The package decides which successor app is named, and the
 * texts and the store page follow from that choice. Nothing is stored about the answer, so the
 * notice comes again at the next mount.
 */
import { useEffect } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { host } from '@/platform/host';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager } from '@/theme/themeManager';
import { phaseOutText, type SuccessorApp } from './phaseOutTexts';

const delayMs = 1000;

const pravelPackages = new Set([
  79, 72, 15, 246, 1742, 756, 279, 1341, 466, 247, 1260, 1971, 323, 666, 1482, 1475, 649, 1671, 604, 249,
  1723, 248, 1008, 1166, 2031, 562, 1163, 1070, 988, 305, 1425, 977, 1727, 837, 47,
]);

function showNotice(subscription?: ProductSubscription): void {
  const { apps, articleUrl } = settings.orvikSuccessors;
  // Package 47 is in the set and gives 'pravel'; package 1, or no subscription at all, gives
  // 'orvikPlus'.
  const app: SuccessorApp =
    subscription && pravelPackages.has(subscription.package_id) ? 'pravel' : 'orvikPlus';
  // Whoever can't open a page sees the notice again.
  const readMore = () => void links.open(articleUrl).catch(() => {});
  const download = () => void links.openStorePage(apps[app][host.os]).catch(() => {});
  // The article is offered for 'orvikPlus' only, which makes three buttons there and two for
  // 'pravel'.
  AlertManager.showAlert(phaseOutText('title', app), phaseOutText('message', app), [
    { text: phaseOutText('remindLater', app), style: 'cancel' },
    ...(app === 'orvikPlus' ? [{ text: phaseOutText('readMore', app), onPress: readMore }] : []),
    { text: phaseOutText('download', app), onPress: download },
  ]);
}

/** Leads users of the Orvik edition to the app that follows it, each time that the page or their package is new. */
export function useSunsetAlert(): void {
  const subscription = useCurrentUser().active_subscription;
  useEffect(() => {
    if (!themeManager.isOrvik) return undefined;
    const timer = setTimeout(() => showNotice(subscription), delayMs);
    // Clearing the timer keeps a quick change of package from showing two notices, and stops one
    // from appearing after the page is gone.
    return () => clearTimeout(timer);
  }, [subscription]);
}
