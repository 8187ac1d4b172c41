import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { OnlineMode } from '@/color/ProductFilterSet';
import { waitAtMost } from '@/lib/waitAtMost';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { isBrantixOfflineSearchEnabled } from './brantixOfflineSearch';
import { ProductManager } from './ProductManager';

/** Larger libraries are searched by the online service. */
const largestOfflineLibrary = 40_000;

/** A search waits for the count, so a silent service counts as a missing one. */
const patienceMs = 5000;

const productCounts = new Map<number, number>();

/** Asked once per package and run of the app. */
export async function fetchProductCount(
  subscription: ProductSubscription | undefined = CurrentUser.active_subscription,
): Promise<number> {
  const id = subscription?.id ?? CurrentUser.active_subscription?.id;
  if (id === undefined) throw new Error('No package is active');
  const known = productCounts.get(id);
  if (known !== undefined) return known;
  const { count } = await CurrentUser.fetchHelper.requestProductCount(id);
  if (count === undefined) throw new Error('The service gave no product count');
  productCounts.set(id, count);
  return count;
}

/** Whether the phone has a library of this package, however old. */
export const isOnPhone = async ({ id, package_id }: ProductSubscription): Promise<boolean> =>
  !(await ProductManager.isDownloadRequired({ urls: [], package_id, subscription_id: id }));

const decided = (mode: OnlineMode): [OnlineMode, boolean] => [mode, mode === 'online'];

/** Whether a package is searched by the online service (second element: true) or in its downloaded library. */
export async function onlineModeForSub(
  subscription: ProductSubscription | undefined = CurrentUser.active_subscription,
): Promise<[OnlineMode, boolean]> {
  if (themeManager.isBrantix) {
    const isOffline = subscription && (await isBrantixOfflineSearchEnabled(subscription).catch(() => false));
    return decided(isOffline ? 'offline' : 'online');
  }
  if (!subscription) return decided(themeProvider.options.onlineOnly ? 'online' : 'offline');
  if (themeManager.isColorZephor) return decided('online');
  const count = await waitAtMost(patienceMs, fetchProductCount(subscription)).catch(() => undefined);
  const isOnline =
    count === undefined ? !(await isOnPhone(subscription).catch(() => false)) : count > largestOfflineLibrary;
  return decided(isOnline ? 'online' : 'offline');
}
