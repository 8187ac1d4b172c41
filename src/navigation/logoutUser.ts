import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { navigationService } from './navigationService';

/** Nobody could enter a guest's account again, so it is deleted as long as its password is known. */
export async function logoutUser(): Promise<void> {
  SyncManager.Instance.clearSyncIntervalTimer();
  const guestPassword = CurrentUser.isAnonymous && (await SettingsManager.anonPassword.catch(() => null));
  if (guestPassword) cas.deleteAccountInBackground({ password: guestPassword });
  else await cas.logout();
  navigationService.resetNavTo('LoginStack');
}
