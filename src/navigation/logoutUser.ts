import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { navigationService } from './navigationService';

/** Leaves an anonymous account. Nobody could enter it again, so it is deleted as long as its password is known. */
export async function logoutAnonUser(): Promise<void> {
  appTracker.anonAccountTransitioned();
  const password = await SettingsManager.anonPassword.catch(() => undefined);
  if (password) cas.deleteAccountInBackground({ password });
  else await cas.logout();
  navigationService.resetNavTo('LoginStack');
}

export async function logoutUser(): Promise<void> {
  if (CurrentUser.isAnonymous) {
    void logoutAnonUser();
    return;
  }
  SyncManager.Instance.clearSyncIntervalTimer();
  await cas.logout();
  navigationService.resetNavTo('LoginStack');
}
