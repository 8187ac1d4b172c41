/*
 * Fills the shared CurrentUser from the stored record and token, then passes it to the store, the
 * tracker and the push registration. Those last steps read CurrentUser, so they have to come after
 * the assignments.
 */
import { appTracker } from '@/app/tracking/appTracker';
import { setOneSignalUser } from '@/app/tracking/pushRegistration';
import { toNumber } from '@/lib/json';
import { CurrentUser } from './CurrentUser';
import { toFeatures, toPackages, toPlatform, toProfile } from './ProfileAnswer';
import { buildSubscriptionsWithPublishedURLS } from './publishedUrls';
import { storedUser } from './storedUser';
import { setProductSubscription, updateStoreUser } from './storeProjection';

async function restore(): Promise<void> {
  const stored = await storedUser.read();
  if (!stored) return;
  const { record, token } = stored;

  CurrentUser.user = toProfile(record.user);
  CurrentUser.hasCompletedGettingStarted = record.hasCompletedGettingStarted === true;
  CurrentUser.lastSeenUpdateAppUpdatedNotice = toNumber(record.lastSeenUpdateAppUpdatedNotice) ?? 0;
  CurrentUser.session = token === undefined ? undefined : { token };

  // The addresses follow the environment of this start.
  const subscriptions = buildSubscriptionsWithPublishedURLS(toPackages(record.subscriptions));
  // Wrapped in a list so that the single package goes through the same parsing as the others. When
  // nothing comes out of it, the first package of the account takes its place.
  const [storedActive] = buildSubscriptionsWithPublishedURLS(toPackages([record.active_subscription]));
  const active = storedActive ?? subscriptions[0];
  setProductSubscription(active);
  CurrentUser.platform = toPlatform(record.platform);
  CurrentUser.subscriptions = subscriptions;
  CurrentUser.user_features = toFeatures(record.user_features);
  CurrentUser.active_subscription = active && CurrentUser.bestAvailableSubForTargetSub(active);

  // Not awaited, so the start doesn't wait for the platform.
  if (!CurrentUser.platform?.id) CurrentUser.refreshPlatform();
  updateStoreUser(CurrentUser);
  appTracker.setUser(CurrentUser);
  if (CurrentUser.email) setOneSignalUser({ email: CurrentUser.email });
}

/** Brings back the user of the last run. Never fails: what can't be restored stays as it is. */
export async function loadUser() {
  // A failure halfway leaves the fields that were assigned before it with their restored values.
  await restore().catch(() => {});
  return CurrentUser;
}
