/*
 * Copies the stored settings into the central store, one after the other, and falls back on the
 * edition's defaults for observer, illuminant and hardware mode. initAppSettings does this at the
 * start; reloadSettingsAfterSignOut repeats some of the loaders once the store has been reset.
 * Defaults go through setters that dispatch before they write, so they are in force even when
 * ifPossible swallows a failed write.
 */
import { parseIlluminant, parseObserver } from '@/color-science/conditions';
import { device } from '@/platform/device';
import { keyValue } from '@/platform/keyValue';
import { themeProvider } from '@/theme/themeManager';
import { appEnvironment } from '../environment';
import { store } from '../state/store';
import { storeActions } from '../state/storeActions';
import { getLastDeviceInfo } from './getLastDeviceInfo';
import { SettingsManager } from './SettingsManager';

/** A full phone can't keep the default, which holds all the same; what comes after it must still be read. */
const ifPossible = (written: Promise<unknown>) => written.catch(() => {});

/**
 * Runs at the start and again after a sign-out, so a setting added here is covered in both.
 */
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
  // A stored family is just dispatched. Without one, the setter derives it from the edition's
  // hardware and stores it too.
  if (stored) storeActions.setHardwareMode(stored);
  else await ifPossible(SettingsManager.setHardwareModeFromDeviceType(themeProvider.options.defaultHardware));
}

/** An edition that locks the observer puts its own in the place of another. */
async function loadObserver(): Promise<void> {
  const { preventChangingObserver, defaultObserver = 'TEN_DEGREE' } = themeProvider.options;
  const stored = parseObserver(await SettingsManager.Observer);
  // A lock makes the stored observer count for nothing: with TEN_DEGREE locked, a stored
  // TWO_DEGREE is replaced. Text that can't be parsed also ends at the default.
  const observer = (!preventChangingObserver && stored) || defaultObserver;
  // When storage already holds the result, only the central store needs it and no write is made.
  if (observer === stored) storeActions.setStdObserver(observer);
  else await ifPossible(SettingsManager.setObserver(observer));
}

async function loadIlluminant(): Promise<void> {
  const { preventChangingIlluminant, defaultIlluminant = 'D65' } = themeProvider.options;
  const stored = parseIlluminant(await SettingsManager.Illuminant);
  // The same rule as for the observer: a stored F2 stays unless the edition locks the illuminant,
  // and without a usable record or an edition's default it is D65.
  const illuminant = (!preventChangingIlluminant && stored) || defaultIlluminant;
  if (illuminant === stored) storeActions.setIlluminant(illuminant);
  else await ifPossible(SettingsManager.setIlluminant(illuminant));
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

/** Puts the stored settings into the central store. A value that can't be read ends the loading. */
export async function initAppSettings(): Promise<void> {
  // Not awaited, so the check does not hold up the loading. Until it answers, or if it fails,
  // isSimulator keeps its value.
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
  // Dispatches the formula itself, so the result is not needed here.
  await SettingsManager.getColorDifference();
  storeActions.setColorNotationMode(await SettingsManager.getColorNotation());
  await loadObserver();
  await loadIlluminant();
  storeActions.setServiceURLS(await SettingsManager.getServiceURLS());
  await loadLastInstrument();
  storeActions.setDeltaTolerance(await SettingsManager.getGlobalDeltaTolerance());
  await measurementModes.initMeasurementMode();
  await measurementModes.loadStoredScanBatches();
}

/** Signing out resets the central store, but the settings hold for the next user too. */
export async function reloadSettingsAfterSignOut(): Promise<void> {
  // When nothing was lost, a reload would put stored values over what the running app has set
  // since.
  if (!store.getState().app.hasLostSettings) return;
  await loadScanSettings();
  await loadDeveloperSwitches();
  await loadHardwareMode();
  await loadLastInstrument();
  await appEnvironment().measurementModes.loadStoredScanBatches();
  // Comes last, so that a loader that rejects leaves the settings marked as lost and the next call
  // tries again.
  store.dispatch({ type: 'SETTINGS_RELOADED' });
}
