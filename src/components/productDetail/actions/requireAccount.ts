import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import { logoutAnonUser } from '@/navigation/logoutUser';

/** Whether the user may go on. An anonymous one is offered to sign in, under the given title. */
export function requireAccount(message: string): boolean {
  if (!CurrentUser.isAnonymous) return true;
  AlertManager.showAlert(message, '', [
    { text: strings.buttons.cancel, style: 'cancel' },
    { text: strings.user_profile.log_in_or_create_account, onPress: () => void logoutAnonUser() },
  ]);
  return false;
}
