import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { currentSession } from '@/account/currentSession';
import { DataStore } from '@/datastore/DataStore';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { waitAtMost } from '@/lib/waitAtMost';
import { navigationService } from './navigationService';
import { openSignIn } from './signInOffer';

const longestUploadMs = 5000;

/** What was saved just before would else wait on this phone until the same user comes back to it. */
async function uploadChanges(): Promise<void> {
  const { Instance: manager } = SyncManager;
  // A picture has another pass follow.
  for (let passes = 0; passes < 3 && (await DataStore.needsUpsync()); passes++) {
    // Uploads come first in a pass, and one that is running already may download for minutes.
    await manager.cancelSync();
    await manager.sync();
  }
}

/** Nobody could enter a guest's account again, so a guest is only led to the sign-in. */
export async function logoutUser(): Promise<void> {
  if (CurrentUser.isAnonymous) {
    openSignIn();
    return;
  }
  const session = currentSession();
  await waitAtMost(longestUploadMs, uploadChanges()).catch(() => {});
  // Whoever presses twice must not sign out the next user.
  if (!session.isCurrent()) return;
  SyncManager.Instance.clearSyncIntervalTimer();
  await cas.logout();
  navigationService.resetNavTo('LoginStack');
}
