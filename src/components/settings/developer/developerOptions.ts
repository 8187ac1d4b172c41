/*
 * Switches the developer options and the service environment. Both ways of changing the
 * environment end in `changeEnvironment`, which logs out first. Leaving the options while on
 * staging also leads back to production, and therefore asks first.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { updateStoreUser } from '@/account/storeProjection';
import { SettingsManager } from '@/app/settings/SettingsManager';
import type { ServiceURLs } from '@/app/state/ServiceURLs';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { logoutUser } from '@/navigation/logoutUser';
import { dialogs } from '@/platform/dialogs';
import { settings } from '@/platform/settings';
import { changeSetting } from '../changeSetting';

// For developers, so the texts are English in every language.

async function resetDeveloperFeatures() {
  // One after the other, so a failure skips those that follow; the caller reports it and goes on
  // switching off.
  await SettingsManager.setShowDevMatchInfo(false);
  await SettingsManager.setUseSQLiteSearch(false);
  await SettingsManager.setScanAveragingDevForce(false);
}

async function enableDeveloperOptions(isEnabled: boolean) {
  if (!isEnabled) await resetDeveloperFeatures().catch(appTracker.captureException);
  // A failure to store is caught inside, so the user object and the store below change in either
  // case.
  await changeSetting('developer_options_enabled', isEnabled, SettingsManager.setDeveloperOptionsEnabled);
  CurrentUser.developerOptionsEnabled = isEnabled;
  // The store holds its own view of the user, and the page wouldn't see the new value without
  // this.
  updateStoreUser(CurrentUser);
}

/** In this order, so that no service gets the session of another. */
async function changeEnvironment(urls: ServiceURLs) {
  await logoutUser();
  await SettingsManager.setServiceURLS(urls).catch(appTracker.captureException);
}

async function leaveStaging() {
  await enableDeveloperOptions(false);
  await changeEnvironment(settings.productionServiceUrls);
}

/** Accounts belong to one environment, so leaving it ends the session. */
export async function toggleDeveloperOptions(): Promise<void> {
  const isEnabled = !CurrentUser.developerOptionsEnabled;
  // Switching on never needs the question. Switching off needs it only on staging, where nothing
  // changes until OK is pressed.
  if (isEnabled || !(await SettingsManager.isStagingEnvironment())) {
    await enableDeveloperOptions(isEnabled);
    return;
  }
  dialogs.alert(
    'Switching to Production',
    'Disabling developer options will switch you back to the Production environment. The app will log you out to apply this change.',
    [
      { text: strings.buttons.cancel, style: 'cancel' },
      { text: strings.buttons.ok, onPress: () => void leaveStaging() },
    ],
  );
}

export function selectEnvironment(name: string): void {
  // Any name other than "staging" means production.
  const urls = name === 'staging' ? settings.stagingServiceUrls : settings.productionServiceUrls;
  dialogs.alert('Environment Changed', 'The app will now restart to apply the new environment.', [
    { text: strings.buttons.ok, onPress: () => void changeEnvironment(urls) },
  ]);
}
