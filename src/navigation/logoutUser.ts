import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { navigationService } from './navigationService';
import { openSignIn } from './signInOffer';

/** Nobody could enter a guest's account again, so a guest is only led to the sign-in. */
export async function logoutUser(): Promise<void> {
  if (CurrentUser.isAnonymous) {
    openSignIn();
    return;
  }
  SyncManager.Instance.clearSyncIntervalTimer();
  await cas.logout();
  navigationService.resetNavTo('LoginStack');
}
