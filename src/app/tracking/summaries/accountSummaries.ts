/*
 * Flattens a subscription and an account into event properties. Missing parts of an account become
 * fixed texts, so that its keys stay the same for every user.
 */
import { userLang } from '@/i18n/translate';
import { host } from '@/platform/host';
import type { ProductSubscription } from '../../state/ProductSubscription';
import type { Properties } from '../analyticsEvent';

interface SummarizedUser {
  platform?: { id?: string };
  user?: { email?: string } | null;
  active_subscription?: ProductSubscription | null;
}

export const subscriptionSummary = (subscription: ProductSubscription): Properties => ({
  subscription_id: String(subscription.id),
  brand_id: subscription.brand_id,
  package_name: subscription.package_name,
  organization_name: subscription.brand_name,
  platform_id: host.platformId,
});

export function userSummary(account?: SummarizedUser): Properties {
  // Without an account there are no properties at all, whereas an account without a subscription
  // still gives packageID "" and brandID "0".
  if (!account) return {};
  const { platform, user, active_subscription: active } = account;
  return {
    platformID: platform?.id ?? '',
    isSimulator: String(host.emulator),
    installerPackageName: host.os === 'ios' ? 'apple_app_store' : (host.installer ?? 'unknown'),
    email: user?.email ?? '',
    packageID: active ? String(active.package_id) : '',
    packageName: active?.package_name ?? '',
    brandID: active?.brand_id ?? '0',
    language: userLang,
  };
}
