import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { productionServiceURLS } from '@/account/serviceEnvironments';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { navigationService } from '@/navigation/navigationService';
import { dialogs } from '@/platform/dialogs';

/** For testers only, thus in English. */
export function askToLeaveStaging(): void {
  const leave = async () => {
    // A guest of the staging services is none of the others.
    if (CurrentUser.hasSession()) await cas.logout();
    await SettingsManager.setServiceURLS(productionServiceURLS).catch(() => {});
    navigationService.resetToLogin();
  };
  dialogs.alert('Exit Staging?', 'Switch back to the production environment?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Switch', onPress: () => void leave() },
  ]);
}
