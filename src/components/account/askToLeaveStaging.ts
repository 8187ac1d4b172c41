import { productionServiceURLS } from '@/account/serviceEnvironments';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { dialogs } from '@/platform/dialogs';

/** For testers only, thus in English. */
export function askToLeaveStaging(onLeft: () => void): void {
  const leave = () => SettingsManager.setServiceURLS(productionServiceURLS).then(onLeft, () => {});
  dialogs.alert('Exit Staging?', 'Switch back to the production environment?', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Switch', onPress: () => void leave() },
  ]);
}
