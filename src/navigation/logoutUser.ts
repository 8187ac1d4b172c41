import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { navigationService } from './navigationService';

/** Leaves an anonymous account, which nobody could enter again: it is deleted. */
export async function logoutAnonUser(): Promise<void> {
  appTracker.anonAccountTransitioned();
  const password = await SettingsManager.anonPassword;
  if (!password) return;
  cas.deleteAccountInBackground({ password });
  navigationService.resetNavTo('LoginStack');
}

export async function logoutUser(): Promise<void> {
  if (CurrentUser.isAnonymous) {
    void logoutAnonUser();
    return;
  }
  await cas.logout();
  navigationService.resetNavTo('LoginStack');
}
