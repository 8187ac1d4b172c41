import type { ServiceSet } from '../store/ServiceSet';
import type { Account } from './accounts';
import { subscriptionsOf } from './subscriptions';

/** What the app learns about the platform that it runs on; never without an id. */
export function describePlatform({ settings }: ServiceSet, platformId: string) {
  const edition = Object.entries(settings.platformIds).find(([, id]) => id === platformId)?.[0];
  return { id: platformId || 'unknown', name: edition ?? 'Unknown platform' };
}

/** The answer to every sign-in and to every look at the profile. */
export const profileAnswer = (set: ServiceSet, account: Account, platformId: string) => ({
  user: { email: account.email, ...account.profile },
  subscriptions: subscriptionsOf(set, account, platformId),
  user_features: account.features,
  quillet_cloud_access: account.cloudAccess,
  platform: describePlatform(set, platformId),
});
