/*
 * Turns the base addresses of packages into addresses of their archives: for package 571 a base
 * gets a path that ends in qp-dbs-571.zip. An address that already ends in .zip stays as it is, so
 * a package can pass through twice with the same result.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { store } from '@/app/state/store';

/** Where the library archive of a package can be downloaded, best address first. */
export function buildSubscriptionWithPublishedURLS(subscription: ProductSubscription): string[] {
  // Only a missing list falls back to the store; an empty one stays empty.
  const bases = subscription.published_urls ?? store.getState().app.serviceURLs.product_download;
  return bases.map((base) =>
    base.endsWith('.zip') ? base : `${base}/quillet-product-db-zips/v1/qp-dbs-${subscription.package_id}.zip`,
  );
}

export const buildSubscriptionsWithPublishedURLS = (
  subscriptions: readonly ProductSubscription[],
): ProductSubscription[] =>
  subscriptions.map((subscription) => ({
    ...subscription,
    published_urls: buildSubscriptionWithPublishedURLS(subscription),
  }));
