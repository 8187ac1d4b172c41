/*
 * Remembers in the key-value store whether offline search is switched on, under a key built from
 * environment, account and package, so that changing any of these leads to a separate choice.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { store } from '@/app/state/store';
import { keyValue } from '@/platform/keyValue';

/** The choice holds for one package of one account in one environment. */
const choiceKey = ({ id, package_id }: ProductSubscription) =>
  [
    'brantix_offline_search',
    store.getState().app.serviceURLs.name,
    CurrentUser.user?.email,
    id,
    package_id,
  ].join(':');

/**
 * A choice that was never stored reads as null and counts as off.
 */
export const isBrantixOfflineSearchEnabled = async (subscription: ProductSubscription): Promise<boolean> =>
  (await keyValue.get(choiceKey(subscription))) === 'true';

export const setBrantixOfflineSearchEnabled = (
  subscription: ProductSubscription,
  isEnabled: boolean,
): Promise<void> => keyValue.set(choiceKey(subscription), String(isEnabled));
