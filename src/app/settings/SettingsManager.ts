/*
 * Reads and writes the user's settings in the key-value store, with the central store as the copy
 * for screens. Many getters turn missing or unknown text into a default, while others pass the raw
 * text on for the caller to parse. Most setters also dispatch to the central store. Where the
 * dispatch comes first, the choice holds for this run even when the write fails; where it follows
 * the write, a failure leaves the screens as they were.
 */
import { isColorFormat } from '@/color/readout/colorFormats';
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { MeasurementMode } from '@/color-science/MeasurementMode';
import { type JsonRecord, toRecord } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import { secure } from '@/platform/secure';
import { settings } from '@/platform/settings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { appEnvironment } from '../environment';
import { type HardwareMode, hardwareModeOf } from '../state/hardwareMode';
import type { ServiceURLs } from '../state/ServiceURLs';
import type { ColorNotationMode } from '../state/slices/colorNotation';
import { storeActions } from '../state/storeActions';
import { appTracker } from '../tracking/appTracker';
import { readFlag, readJSON, writeFlag } from './storedTexts';

interface CmykOptions {
  /** For changes that the user did not make. */
  skipAnalytics?: boolean;
}

/**
 * A throw from translate becomes undefined, so that getColorDifference can fall back to its
 * default.
 */
function knownFormula(text: string | null): DeltaFormula | undefined {
  try {
    return ColorDelta.translate(text ?? '');
  } catch {
    return undefined;
  }
}

/**
 * Asks for a truthy value under each member that the production set has. A set stored before a
 * member existed fails here, and getServiceURLS then returns the production set.
 */
const isServiceURLs = (stored: JsonRecord): stored is JsonRecord & ServiceURLs =>
  Object.keys(settings.productionServiceUrls).every((member) => stored[member]);

/**
 * The user's settings, each under a key of its own in the key-value store. Those that screens act on lie in the
 * central store too, and screens read them there.
 */
export const SettingsManager = {
  /** An emulator counts as connected to an instrument. */
  isSimulator: false,

  // The raw text, null when nothing is stored. It may name no known observer, so loadObserver
  // parses it before use.
  get Observer(): Promise<string | null> {
    return keyValue.get('selected_std_observer');
  },
  async setObserver(observer: Observer): Promise<void> {
    storeActions.setStdObserver(observer);
    await keyValue.set('selected_std_observer', observer);
  },

  get Illuminant(): Promise<string | null> {
    return keyValue.get('selected_illuminant');
  },
  async setIlluminant(illuminant: Illuminant): Promise<void> {
    storeActions.setIlluminant(illuminant);
    await keyValue.set('selected_illuminant', illuminant);
  },

  // Left to the environment's measurementModes, for reading and writing alike; no key for it is
  // used here.
  get MeasurementMode(): Promise<string | null> {
    return appEnvironment().measurementModes.MeasurementMode;
  },
  setMeasurementMode: (mode: MeasurementMode): Promise<void> =>
    appEnvironment().measurementModes.setMeasurementMode(mode),

  // This getter also sets the central store, and initAppSettings relies on that. A missing or
  // unknown formula is replaced in storage too: after 'de_unknown' both places hold 'de_2000'.
  async getColorDifference(): Promise<DeltaFormula> {
    const stored = knownFormula(await keyValue.get('delta_e_type'));
    const formula = stored ?? 'de_2000';
    storeActions.setDeltaEType(formula);
    // Without the record it is the same at the next start.
    if (!stored) await keyValue.set('delta_e_type', formula).catch(() => {});
    return formula;
  },
  async setColorDifferenceType(formula: DeltaFormula): Promise<void> {
    storeActions.setDeltaEType(formula);
    await keyValue.set('delta_e_type', formula);
  },

  // Text that isColorFormat does not accept reads as 'lab', and the record stays as it is.
  async getColorNotation(): Promise<ColorNotationMode> {
    const stored = await keyValue.get('color_text_mode');
    return isColorFormat(stored) ? stored : 'lab';
  },
  async setColorNotation(notation: ColorNotationMode): Promise<void> {
    // The write is started first but awaited last, so screens change without waiting for storage
    // and the caller still learns of a failure.
    const written = keyValue.set('color_text_mode', notation);
    storeActions.setColorNotationMode(notation);
    await written;
  },

  getCmykProfile: (): Promise<string | null> => keyValue.get('cmyk-profile'),
  async setCmykProfile(profile: string, { skipAnalytics = false }: CmykOptions = {}): Promise<void> {
    if (!skipAnalytics) {
      // Reported before the write, so a choice that storage then refuses has been reported all the
      // same.
      appTracker.onSettingChanged({ settingName: 'cmyk_profile', settingValue: profile });
    }
    storeActions.setCmykProfile(profile);
    await keyValue.set('cmyk-profile', profile);
  },

  getCmykIntent: (): Promise<string | null> => keyValue.get('cmyk-intent'),
  async setCmykIntent(intent: string, { skipAnalytics = false }: CmykOptions = {}): Promise<void> {
    if (!skipAnalytics) appTracker.onSettingChanged({ settingName: 'cmyk_intent', settingValue: intent });
    storeActions.setCmykIntent(intent);
    await keyValue.set('cmyk-intent', intent);
  },

  isMetamerismEnabled: (): Promise<boolean> => readFlag('metamerismEnabled'),
  // Resolves to the new value once it is written. A failed write rejects, though the central store
  // already has the value.
  async setMetamerismEnabled(isEnabled: boolean): Promise<boolean> {
    storeActions.setMetamerismEnabled(isEnabled);
    await writeFlag('metamerismEnabled', isEnabled);
    return isEnabled;
  },

  async getGlobalDeltaTolerance(): Promise<number> {
    // parseFloat takes the leading number, so '0.5' gives 0.5, and text without one gives NaN.
    // Testing for NaN and not for a falsy value lets a stored tolerance of 0 stand.
    const tolerance = Number.parseFloat((await keyValue.get('qc.global_delta_e_tolerance')) ?? '');
    return Number.isNaN(tolerance) ? 2 : tolerance;
  },
  async setGlobalDeltaTolerance(tolerance: number): Promise<void> {
    storeActions.setDeltaTolerance(tolerance);
    await keyValue.set('qc.global_delta_e_tolerance', String(tolerance));
  },

  // The store action gets the device type itself, storage the family derived from it.
  // loadHardwareMode reads that family back at the next start.
  async setHardwareModeFromDeviceType(deviceType?: string): Promise<HardwareMode> {
    const mode = hardwareModeOf(deviceType);
    storeActions.setHardwareModeFromDeviceType(deviceType);
    await keyValue.set('hardware_mode', mode);
    return mode;
  },

  async getHideScanColorValues(): Promise<boolean> {
    // An edition that prevents changes skips the stored text and takes its own default. Otherwise
    // 'true' and 'false' decide, and anything else gives the default: with a defaultValue of true,
    // no record hides the values and 'false' shows them.
    const { defaultValue = false, preventChangingInSettings } =
      themeProvider.options.scanDetails?.hideScanValuesAndPreventSaving ?? {};
    const stored = preventChangingInSettings ? null : await keyValue.get('hide_scan_color_vals');
    return stored === 'true' || (stored !== 'false' && defaultValue);
  },
  async setHideScanColorValues(isHidden: boolean): Promise<void> {
    storeActions.setHideScanColorValues(isHidden);
    await writeFlag('hide_scan_color_vals', isHidden);
  },

  /** How many scans make one reading. */
  async getScanAveragingMode(): Promise<number> {
    // Just 1 and 5 need recognising, because 3 is also the default: '3', '7' and a missing record
    // all give 3.
    const count = Number.parseInt((await keyValue.get('scan_averaging_mode')) ?? '', 10);
    return count === 1 || count === 5 ? count : 3;
  },
  async setScanAveragingMode(count: number): Promise<void> {
    storeActions.setScanAveragingMode(count);
    await keyValue.set('scan_averaging_mode', String(count));
  },

  getScanAveragingDevForce: (): Promise<boolean> => readFlag('scan_averaging_dev_force'),
  async setScanAveragingDevForce(isForced: boolean): Promise<void> {
    storeActions.setScanAveragingDevForce(isForced);
    await writeFlag('scan_averaging_dev_force', isForced);
  },

  /** The Pelmont edition always warns. */
  async isIgnoringShutterWarnings(): Promise<boolean> {
    // The edition is tested first, so on Pelmont the stored flag is not even read.
    return !themeManager.isPelmont && Boolean(await readJSON('ignore_shutter_closed_warnings'));
  },
  setIgnoreShutterWarnings: (isIgnoring: boolean): Promise<void> =>
    writeFlag('ignore_shutter_closed_warnings', isIgnoring),

  async isWifiRequiredOnSync(): Promise<boolean> {
    return Boolean(await readJSON('wifi_sync_only'));
  },
  setIsWifiRequiredOnSync: (isRequired: boolean): Promise<void> => writeFlag('wifi_sync_only', isRequired),

  /** Whether a whole quality-control job is synchronised at once. */
  async getQcWholeJobSyncMode(): Promise<'auto' | 'legacy'> {
    // Anything but 'legacy', a missing record included, means 'auto'.
    return (await keyValue.get('qc_whole_job_sync_mode')) === 'legacy' ? 'legacy' : 'auto';
  },
  setQcWholeJobSyncMode: (mode: 'auto' | 'legacy'): Promise<void> =>
    keyValue.set('qc_whole_job_sync_mode', mode),

  /** A chosen set keeps its addresses, also when a later version of the app comes with others. */
  async getServiceURLS(): Promise<ServiceURLs> {
    // A stored set is taken whole or not at all: with one member missing the production set
    // replaces it entirely, so addresses of two sets are not mixed.
    const stored = toRecord(await readJSON('service_urls'));
    return isServiceURLs(stored) ? stored : settings.productionServiceUrls;
  },
  async isStagingEnvironment(): Promise<boolean> {
    // The name of the set alone decides, whatever addresses it holds.
    return (await SettingsManager.getServiceURLS()).name === 'staging';
  },
  // Without an argument this goes back to the production set. Storage comes first: when the write
  // fails, the central store keeps the addresses it had.
  async setServiceURLS(urls: ServiceURLs = settings.productionServiceUrls): Promise<void> {
    await keyValue.set('service_urls', JSON.stringify(urls));
    storeActions.setServiceURLS(urls);
  },

  async isDeveloperOptionsEnabled(): Promise<boolean> {
    const stored = await keyValue.get('developer_options_enabled');
    // Null has to stay apart from 'false'. Without a record the account's default applies, while a
    // stored 'false' keeps the options off even for an account that has them on by default.
    return stored === null ? appEnvironment().currentUser.developerOptionsDefaultEnabled : stored === 'true';
  },
  setDeveloperOptionsEnabled: (isEnabled: boolean): Promise<void> =>
    writeFlag('developer_options_enabled', isEnabled),

  isUsingSQLiteSearch: (): Promise<boolean> => readFlag('use_sqlite_search'),
  async setUseSQLiteSearch(isUsed: boolean): Promise<void> {
    // Written before it is dispatched, as with the two switches below, so a failed write leaves
    // the running app on the old search.
    await writeFlag('use_sqlite_search', isUsed);
    storeActions.setUseSQLiteSearch(isUsed);
  },

  isShowingDevMatchInfo: (): Promise<boolean> => readFlag('show_dev_match_info'),
  async setShowDevMatchInfo(isShown: boolean): Promise<void> {
    await writeFlag('show_dev_match_info', isShown);
    storeActions.setShowDevMatchInfo(isShown);
  },

  isColorFamilyBrowsingEnabled: (): Promise<boolean> => readFlag('color_family_browsing'),
  async setColorFamilyBrowsing(isEnabled: boolean): Promise<void> {
    await writeFlag('color_family_browsing', isEnabled);
    storeActions.setColorFamilyBrowsing(isEnabled);
  },

  /** The password of the account that the app made by itself. */
  get anonPassword(): Promise<string | null> {
    // Lies in the secure store, unlike the settings above.
    return secure.get('anon_pw');
  },
  setAnonPassword: (password: string): Promise<void> => secure.set('anon_pw', password),
};
