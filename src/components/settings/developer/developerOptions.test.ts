/*
 * Tests the developer switches with the real settings, store and dialogs; only the log-out, the
 * navigation and the download checks are replaced. Every test starts with all features on, so that
 * whatever gets switched off can be seen.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { initTranslations } from '@/i18n/translate';
import { logoutUser } from '@/navigation/logoutUser';
import { navigationService } from '@/navigation/navigationService';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import { settings } from '@/platform/settings';
import { ProductManager } from '@/search/packages/ProductManager';
import { toggleDeveloperOptions } from './developerOptions';
import { switchSQLiteSearch } from './switchSQLiteSearch';

jest.mock('@/navigation/logoutUser', () => ({ logoutUser: jest.fn(async () => {}) }));

const features = () => store.getState().app.devFeatures;

/**
 * Presses a button of the newest open dialog as a user would. It throws when there is none, so a
 * dialog that fails to appear doesn't pass unnoticed.
 */
function pressInDialog(text: string) {
  const dialog = openDialogs.snapshot().at(-1);
  const button = dialog?.buttons.find((other) => other.text === text);
  if (!dialog || !button) throw new Error(`No dialog offers "${text}"`);
  dialog.press(button);
}

beforeAll(() => {
  initTranslations();
  joinApp();
});

beforeEach(async () => {
  CurrentUser.developerOptionsEnabled = true;
  await SettingsManager.setShowDevMatchInfo(true);
  await SettingsManager.setUseSQLiteSearch(true);
  await SettingsManager.setColorFamilyBrowsing(true);
  await SettingsManager.setScanAveragingDevForce(true);
});

afterAll(appTracker.flushPostHog);

it('switches off what only developers see', async () => {
  await toggleDeveloperOptions();
  expect(CurrentUser.developerOptionsEnabled).toBe(false);
  expect(await SettingsManager.isDeveloperOptionsEnabled()).toBe(false);
  // Colour family browsing stays on: switching off the options resets only the other features.
  expect(features()).toEqual({ showDevMatchInfo: false, useSQLiteSearch: false, colorFamilyBrowsing: true });
  expect(store.getState().app.scanAveraging.devForceEnabled).toBe(false);
  expect(logoutUser).not.toHaveBeenCalled();
});

it('asks before it leaves the staging environment', async () => {
  await SettingsManager.setServiceURLS(settings.stagingServiceUrls);
  await toggleDeveloperOptions();
  // Cancel has no action, so both the options and the environment must be unchanged.
  pressInDialog('Cancel');
  expect(CurrentUser.developerOptionsEnabled).toBe(true);
  expect(await SettingsManager.isStagingEnvironment()).toBe(true);

  await toggleDeveloperOptions();
  pressInDialog('OK');
  // The button doesn't hand back the promise of its work, so the test waits for the last step of
  // it, the change of URLs. By then the log-out and the switching off are done.
  while (await SettingsManager.isStagingEnvironment()) await new Promise(setImmediate);
  expect(logoutUser).toHaveBeenCalledTimes(1);
  expect(CurrentUser.developerOptionsEnabled).toBe(false);
});

// Each direction has its own download check and its own page to send the user to.
it.each([
  [true, 'isSQLiteDownloadRequired', 'SQLiteDownload'],
  [false, 'isDownloadRequired', 'DownloadProducts'],
] as const)('SQLite search %s waits for its library', async (isUsed, check, routeName) => {
  CurrentUser.active_subscription = { id: 7, package_id: 70, package_name: 'Paints' };
  // Starts from the opposite value, so that a switch which does nothing can't pass.
  await SettingsManager.setUseSQLiteSearch(!isUsed);
  const navigate = jest.spyOn(navigationService, 'navigate').mockReturnValue();
  const isRequired = jest.spyOn(ProductManager, check).mockResolvedValue(true);
  await switchSQLiteSearch(isUsed);
  expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ routeName }));
  expect(features().useSQLiteSearch).toBe(!isUsed);

  // With the library in place, the same call now changes the setting.
  isRequired.mockResolvedValue(false);
  await switchSQLiteSearch(isUsed);
  expect(features().useSQLiteSearch).toBe(isUsed);
});
