import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { openSignIn } from '@/navigation/signInOffer';

/**
 * Whether the user may go on. An anonymous one is offered to sign in, under the given title; then a color that was to be
 * saved is saved to the account.
 */
export function requireAccount(message: string, colorToSave?: PaletteItem): boolean {
  if (!CurrentUser.isAnonymous) return true;
  AlertManager.showAlert(message, '', [
    { text: strings.buttons.cancel, style: 'cancel' },
    { text: strings.user_profile.log_in_or_create_account, onPress: () => openSignIn(colorToSave) },
  ]);
  return false;
}
