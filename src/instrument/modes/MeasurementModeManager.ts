/*
 * Holds the user's measurement mode in the store and in storage, and adapts it to instruments,
 * packages and colours. The store is written first, so the pages follow even if storage fails.
 * Changes that an instrument brings about go through changeByItself, which also tells the user,
 * while a colour gets a mode of its own beside the user's. Until a mode is stored,
 * updateMeasurementModeForModel does nothing, so initMeasurementMode belongs before it.
 */
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { storeMeasurementMode } from '@/app/state/storeReadouts';
import { Toast } from '@/app/toast/Toast';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductColor } from '@/color/ProductColor';
import { substitutes } from '@/color/substitutes';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { keyValue } from '@/platform/keyValue';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { deduceTargetBatch } from './deduceTargetBatch';
import { defaultMeasurementMode } from './defaultMeasurementMode';
import { isBatchFilter } from './isBatchFilter';
import {
  batchForMode,
  brantix3ModesFromDetectedBatches,
  displayableBatches,
  getDisplayTextForBatch,
  getMeasurementModeForBatch,
  getModesForDeviceType,
  LEGACY_BRANTIX3_MODES,
  measurementModesForBatches,
  sortMeasurementModesByPreference,
} from './measurementModes';
import { loadStoredScanBatches, updateBatchesFromScan } from './storedScanBatches';

const modeKey = 'measurement_mode';

const device = () => store.getState().device;
const usersMode = () => store.getState().colorNotation.measurementMode;

/** The mode that a connected instrument asks for; nothing when it can serve the present one. */
function modeWantedByModel(model: string, mode: MeasurementMode): MeasurementMode | undefined {
  // Several modes are possible here, so a present one that the model has is kept: SCI stays, while
  // M1 becomes M2. Under isPelmont only SCI will do.
  if (ModelDetector.isColorZephor3(model)) {
    if (themeManager.isPelmont) return mode === MeasurementMode.SCI ? undefined : MeasurementMode.SCI;
    return ModelDetector.modes(model).includes(mode) ? undefined : MeasurementMode.M2;
  }
  const { isBrantixSCI, isBrantixSCE, isColorZephorPro, isColorZephor2, isColorZephor1 } = ModelDetector;
  const isKnown = [isBrantixSCI, isBrantixSCE, isColorZephorPro, isColorZephor2, isColorZephor1].some((is) =>
    is(model),
  );
  // These models are held to the first of their modes, whatever else they list. A model outside
  // the five groups never asks for a change.
  const [wanted] = ModelDetector.modes(model);
  return isKnown && wanted !== mode ? wanted : undefined;
}

/** The given mode, or one that suits the colour better. */
function modeFor(wrapper: ColorWrapper, mode: MeasurementMode): MeasurementMode {
  const modes = MeasurementModeManager.supportedMeasurementmodesForWrapper(wrapper);
  // Overrides even a supported mode: under isPelmont, a Color Zephor 3 reading that has SCI is
  // shown in SCI.
  const prefersSCI =
    themeManager.isPelmont &&
    modes.includes(MeasurementMode.SCI) &&
    ModelDetector.isColorZephor3(MeasurementModeManager.getModelFromWrapper(wrapper));
  const isSupported = MeasurementModeManager.wrapperSupportsMeasurementMode(wrapper, mode);
  // A colour without batches counts as supporting the mode, so the first entry is taken only for a
  // colour that has some.
  return isSupported && !prefersSCI ? mode : modes[0];
}

/** The geometry in which colours are evaluated: what the user chose, and what instrument and colours allow. */
export const MeasurementModeManager = {
  DISPLAYABLE_MEASUREMENT_MODE_BATCHES: displayableBatches,
  getMeasurementModeForBatch,
  getDisplayTextForBatch,
  getBatchForMeasurementMode: (mode?: MeasurementMode | null): string =>
    batchForMode(mode, defaultMeasurementMode()),
  getDisplayableMeasurementModeText: (batch?: string | null): string | null =>
    batch && displayableBatches.includes(batch) ? getDisplayTextForBatch(batch) : null,

  updateBatchesFromScan,
  loadStoredScanBatches,
  deduceTargetBatch,

  /** As it is stored. */
  get MeasurementMode(): Promise<MeasurementMode | null> {
    // Read from storage each time. It can lag behind the store when a write has failed.
    return keyValue.get(modeKey) as Promise<MeasurementMode | null>;
  },

  async initMeasurementMode(): Promise<void> {
    const stored = await MeasurementModeManager.MeasurementMode;
    // An empty text counts as nothing stored, too.
    const mode = stored || defaultMeasurementMode();
    storeActions.setMeasurementMode(mode);
    // A full phone starts with the same one again.
    if (!stored) await keyValue.set(modeKey, mode).catch(() => {});
  },

  async setMeasurementMode(mode: MeasurementMode): Promise<void> {
    // If the write below fails, the caller gets the error, but the store already has the new mode.
    storeActions.setMeasurementMode(mode);
    await keyValue.set(modeKey, mode);
  },

  getAppDefaultModes(): MeasurementMode[] {
    const { allowedHardware } = themeProvider.options;
    // An edition that names no hardware still needs one mode to offer.
    if (allowedHardware.length === 0) return [MeasurementMode.M2];
    return sortMeasurementModesByPreference(allowedHardware.flatMap(getModesForDeviceType));
  },

  /** The modes of the connected instrument, else of the last one. */
  getDeviceBasedMeasurementModes(): MeasurementMode[] {
    const { connectedDeviceInfo, lastConnectedDevice, connectedDeviceSupportedBatches } = device();
    const connectedModel = connectedDeviceInfo?.model?.version;
    // An empty version also falls back to the last instrument.
    const model = connectedModel || lastConnectedDevice?.model;
    if (!model) return [MeasurementMode.M2];
    if (!ModelDetector.isBrantix3(model)) return [...ModelDetector.modes(model)];
    // Detected batches are known only for the connected instrument; a remembered Brantix 3 gets
    // the early modes. The lists are copied, so a caller can change the result without changing
    // the shared ones.
    return connectedModel
      ? brantix3ModesFromDetectedBatches(connectedDeviceSupportedBatches)
      : [...LEGACY_BRANTIX3_MODES];
  },

  /** What the settings offer. */
  getAvailableMeasurementModes(): MeasurementMode[] {
    if (themeManager.isPelmont) return MeasurementModeManager.getDeviceBasedMeasurementModes();
    const modes = MeasurementModeManager.getAppDefaultModes();
    const { connectedDeviceInfo, connectedDeviceSupportedBatches } = device();
    const model = connectedDeviceInfo?.model?.version;
    if (!model || !ModelDetector.isBrantix3(model)) return modes;
    // A connected Brantix 3 can add modes to those of the edition's hardware, but takes none away.
    // The sorting merges duplicates.
    const detected = measurementModesForBatches(connectedDeviceSupportedBatches ?? []);
    return sortMeasurementModesByPreference([...modes, ...detected]);
  },

  isDeviceConnected: (): boolean => device().connectionState?.isConnectedAndReady ?? false,

  // Without a ready instrument nothing speaks against a mode, so the answer is true.
  isModeSupportedByConnectedDevice: (mode: MeasurementMode): boolean =>
    !MeasurementModeManager.isDeviceConnected() ||
    MeasurementModeManager.getDeviceBasedMeasurementModes().includes(mode),

  getModelFromWrapper(wrapper?: ColorWrapper | null): string | null {
    // A wrapper whose colour can't be read is treated as one without a model.
    try {
      return wrapper?.selectedColor()?.model ?? null;
    } catch {
      return null;
    }
  },

  supportedMeasurementmodesForWrapper(wrapper?: ColorWrapper | null): MeasurementMode[] {
    const batches = wrapper?.selectedColor()?.supported_batches ?? [];
    // Sorted by preference, so callers may take the first entry as the best one.
    return sortMeasurementModesByPreference(batches.map(getMeasurementModeForBatch));
  },

  /** A colour without measured batches fits every mode, and one of a library those in which it is compared all the same. */
  wrapperSupportsMeasurementMode(wrapper: ColorWrapper | null | undefined, mode: MeasurementMode): boolean {
    if (!wrapper) return false;
    const color = wrapper.selectedColor();
    if (!color?.supported_batches?.length) return true;
    if (MeasurementModeManager.supportedMeasurementmodesForWrapper(wrapper).includes(mode)) return true;
    // A product with the batches 95, bx1-2 and cz2-2 passes for M0 this way, because the
    // substitute for the M0 batch is among them. A scan in M2 only is refused, as it is no
    // ProductColor.
    const substitute = substitutes[MeasurementModeManager.getBatchForMeasurementMode(mode)];
    return color instanceof ProductColor && color.supported_batches.some((batch) => batch === substitute);
  },

  async updateMeasurementModeForModel(
    model: string,
    isDeviceReady: boolean = MeasurementModeManager.isDeviceConnected(),
  ): Promise<void> {
    // Judged by the stored mode, not by the one in the store.
    const mode = await MeasurementModeManager.MeasurementMode;
    if (!mode) return;
    let wanted: MeasurementMode | undefined;
    if (ModelDetector.isBrantix3(model)) {
      const batches = device().connectedDeviceSupportedBatches;
      // Asked again once the instrument is ready and its batches are known.
      if (batches === null && !isDeviceReady) return;
      const modes = brantix3ModesFromDetectedBatches(batches);
      // The present mode stays if the detected batches allow it; otherwise the most preferred one
      // is wanted.
      wanted = modes.includes(mode) ? undefined : modes[0];
    } else {
      wanted = modeWantedByModel(model, mode);
    }
    if (wanted) await changeByItself(mode, wanted);
  },

  async ensureMeasurementModeForConnectedDevice(): Promise<void> {
    if (!MeasurementModeManager.isDeviceConnected()) return;
    // Works from the store alone, unlike updateMeasurementModeForModel. The length check guards
    // the use of the first entry.
    const modes = MeasurementModeManager.getDeviceBasedMeasurementModes();
    if (modes.length > 0 && !modes.includes(usersMode())) await changeByItself(usersMode(), modes[0]);
  },

  /** Lets a colour that is matched or compared be seen, as long as it is. The user's own mode stays as it is. */
  ensureMeasurementModeForWrapper(color: ColorWrapper): void {
    const shown = storeMeasurementMode();
    if (modeFor(color, shown) === shown) return;
    // Starts from the user's mode, not from the shown one, which may belong to an earlier colour.
    // With M0 chosen and M2 shown for the last scan, a new colour that has M0 but not M2 gets M0.
    const mode = modeFor(color, usersMode());
    storeActions.setModeOfColor({ color, mode });
    MeasurementModeManager.notifyMeasurementModeChange(shown, mode);
  },

  /** A new active package may want readings of one batch. */
  async ensureMeasurementModeForPackageBatch(batches?: readonly string[]): Promise<void> {
    // Only the first batch counts. If it is no batch filter, an earlier incompatibility is cleared
    // and the mode stays.
    const batch = batches?.[0];
    if (!isBatchFilter(batch)) {
      storeActions.setDeviceIncompatibleWithPackageBatch(false);
      return;
    }
    const mode = getMeasurementModeForBatch(batch);
    const isServed = MeasurementModeManager.isModeSupportedByConnectedDevice(mode);
    // Set in both cases, so that a package that can be served clears the flag of the one before.
    storeActions.setDeviceIncompatibleWithPackageBatch(!isServed);
    if (isServed) await MeasurementModeManager.setMeasurementMode(mode);
  },

  notifyMeasurementModeChange(previous: MeasurementMode, mode: MeasurementMode): void {
    if (themeManager.isPelmont || previous === mode) return;
    Toast.show(strings.measurement_mode.measurement_mode_updated_to({ mode }));
  },
};

async function changeByItself(previous: MeasurementMode, mode: MeasurementMode) {
  // It holds even where it can't be stored.
  await MeasurementModeManager.setMeasurementMode(mode).catch(() => {});
  // The previous mode has to be passed in, since the store holds the new one by now.
  MeasurementModeManager.notifyMeasurementModeChange(previous, mode);
}
