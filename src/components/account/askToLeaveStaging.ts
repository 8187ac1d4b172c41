import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { productionServiceURLS } from '@/account/serviceEnvironments';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { navigationService } from '@/navigation/navigationService';
import { dialogs } from '@/platform/dialogs';

/** For testers only, thus in English. */
export function askToLeaveStaging(onLeft: () => void): void {
  const leave = async () => {
    if (CurrentUser.hasSession()) {
      // A guest of the staging services is none of the others.
      await cas.logout();
      navigationService.forgetPagesBelow();
    }
    await SettingsManager.setServiceURLS(productionServiceURLS).then(onLeft, () => {});
  };
  dialogs.alert('Exit Staging?', 'Switch back to the production environment?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Switch', onPress: () => void leave() },
  ]);
}
