import { CurrentUser } from '@/account/CurrentUser';
import { findPackage, PAINT_AND_COATINGS_PACKAGE_ID, PELMONT_PACKAGE_ID } from '@/account/packageChoice';
import { updateStoreUser } from '@/account/storeProjection';
import { startLibrary } from '@/search/packages/startLibrary';
import { themeManager } from '@/theme/themeManager';

/** The stored package can be gone from the account since the last start. */
async function replaceLostPackage() {
  const { active_subscription, subscriptions } = CurrentUser;
  if (subscriptions.some(({ id }) => id === active_subscription?.id)) return;
  const preferred = themeManager.isPelmont ? PELMONT_PACKAGE_ID : PAINT_AND_COATINGS_PACKAGE_ID;
  await CurrentUser.setActiveSubscription(findPackage(subscriptions, preferred) ?? subscriptions[0]);
}

/** Starts the colour library for the active package. */
export async function initQuilletColor(): Promise<{ has_inspirations: boolean }> {
  if (!CurrentUser.active_subscription?.id) throw new Error('no active subscription');
  await replaceLostPackage();
  const started = CurrentUser.active_subscription;
  const answer = await startLibrary(started, themeManager.isPelmont || themeManager.isColorZephor);
  // Meanwhile the user can have signed out or chosen another package.
  if (CurrentUser.active_subscription?.id === started.id) {
    const { has_inspirations } = answer;
    CurrentUser.active_subscription = { ...CurrentUser.active_subscription, has_inspirations };
    updateStoreUser(CurrentUser);
    await CurrentUser.save();
  }
  return answer;
}
