import { parseIlluminant, parseObserver } from '@/color-science/conditions';
import { device } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { themeProvider } from '@/theme/themeManager';
import { appEnvironment } from '../environment';
import { store } from '../state/store';
import { storeActions } from '../state/storeActions';
import { getLastDeviceInfo } from './getLastDeviceInfo';
import { SettingsManager } from './SettingsManager';

async function loadScanSettings(): Promise<void> {
  storeActions.setHideScanColorValues(await SettingsManager.getHideScanColorValues());
  storeActions.setScanAveragingMode(await SettingsManager.getScanAveragingMode());
  storeActions.setScanAveragingDevForce(await SettingsManager.getScanAveragingDevForce());
}

async function loadDeveloperSwitches(): Promise<void> {
  storeActions.setUseSQLiteSearch(await SettingsManager.isUsingSQLiteSearch());
  storeActions.setShowDevMatchInfo(await SettingsManager.isShowingDevMatchInfo());
  storeActions.setColorFamilyBrowsing(await SettingsManager.isColorFamilyBrowsingEnabled());
}

async function loadHardwareMode(): Promise<void> {
  const stored = await keyValue.get('hardware_mode');
  const { defaultHardware } = themeProvider.options;
  storeActions.setHardwareMode(
    stored || (await SettingsManager.setHardwareModeFromDeviceType(defaultHardware)),
  );
}

/** An edition that locks the observer writes its own at every start. */
async function loadObserver(): Promise<void> {
  const { preventChangingObserver, defaultObserver = 'TEN_DEGREE' } = themeProvider.options;
  const chosen = preventChangingObserver ? undefined : parseObserver(await SettingsManager.Observer);
  if (chosen) storeActions.setStdObserver(chosen);
  else await SettingsManager.setObserver(defaultObserver);
}

async function loadIlluminant(): Promise<void> {
  const { preventChangingIlluminant, defaultIlluminant = 'D65' } = themeProvider.options;
  const chosen = preventChangingIlluminant ? undefined : parseIlluminant(await SettingsManager.Illuminant);
  if (chosen) storeActions.setIlluminant(chosen);
  else await SettingsManager.setIlluminant(defaultIlluminant);
}

async function loadBatches(): Promise<void> {
  storeActions.setBatchRestriction(await SettingsManager.getBatchRestriction());
  storeActions.setLastConnectedBatch(await SettingsManager.getLastBatchConnected());
}

async function loadLastInstrument(): Promise<void> {
  const lastDevice = await getLastDeviceInfo();
  if (lastDevice) storeActions.setLastConnectedDevice(lastDevice);
  await storeActions.loadHasConnectedToCZ3FromStorage();
}

/** Until somebody moves the switch the account decides, so each sign-in asks anew. */
export async function loadDeveloperOptions(): Promise<void> {
  appEnvironment().currentUser.developerOptionsEnabled = await SettingsManager.isDeveloperOptionsEnabled();
}

/** Puts the stored settings into the central store. A step that fails ends the loading. */
export async function initAppSettings(): Promise<void> {
  device.isEmulator().then(
    (isEmulator) => {
      SettingsManager.isSimulator = isEmulator;
    },
    () => {},
  );
  const { measurementModes } = appEnvironment();
  await loadDeveloperOptions();
  storeActions.setMetamerismEnabled(await SettingsManager.isMetamerismEnabled());
  await loadScanSettings();
  await loadDeveloperSwitches();
  await loadHardwareMode();
  await SettingsManager.getColorDifference();
  storeActions.setColorNotationMode(await SettingsManager.getColorNotation());
  await loadObserver();
  await loadIlluminant();
  // Which batches count depends on the hardware mode.
  await loadBatches();
  storeActions.setServiceURLS(await SettingsManager.getServiceURLS());
  await loadLastInstrument();
  storeActions.setDeltaTolerance(await SettingsManager.getGlobalDeltaTolerance());
  await measurementModes.initMeasurementMode();
  await measurementModes.loadStoredScanBatches();
}

/** Signing out resets the central store, but the settings hold for the next user too. */
export async function reloadSettingsAfterSignOut(): Promise<void> {
  if (!store.getState().app.hasLostSettings) return;
  await loadScanSettings();
  await loadDeveloperSwitches();
  await loadHardwareMode();
  await loadBatches();
  await loadLastInstrument();
  store.dispatch({ type: 'SETTINGS_RELOADED' });
}
