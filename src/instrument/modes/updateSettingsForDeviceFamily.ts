import { CurrentUser } from '@/account/CurrentUser';
import { SettingsManager } from '@/app/settings/SettingsManager';
import type { LastDeviceInfo } from '@/app/state/slices/device';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { ModelDetector } from '@/color-science/ModelDetector';
import { themeProvider } from '@/theme/themeManager';
import type { Colorimeter } from '../Colorimeter';
import { DeviceScanManager } from '../DeviceScanManager';
import { MeasurementModeManager } from './MeasurementModeManager';

interface FamilyUpdate {
  device: Colorimeter;
  /** Otherwise it still wants its white-point calibration. */
  isDeviceReady: boolean;
  /** False as soon as a later state of the connection counts. */
  isCurrent(): boolean;
}

const toLastDeviceInfo = (device: Colorimeter): LastDeviceInfo => ({
  peripheral_id: device.peripheral_id,
  serial: device.serial,
  deviceModel: device.deviceModel,
  model: device.model,
  fw_version: device.firmware_version,
  battery_voltage: device.battery_voltage,
  scan_count: device.scan_count,
});

/** Whether the instrument measures in the mode of the package's batch; nothing while nobody can tell. */
function findPackageFit({ device, isDeviceReady }: FamilyUpdate): boolean | undefined {
  const [wanted] = CurrentUser.batchesFilterForColorReading ?? [];
  if (!wanted) return undefined;
  const mode = MeasurementModeManager.getMeasurementModeForBatch(wanted);
  if (device.isBrantix3()) {
    const isKnown = isDeviceReady || store.getState().device.connectedDeviceSupportedBatches !== null;
    return isKnown ? MeasurementModeManager.getDeviceBasedMeasurementModes().includes(mode) : undefined;
  }
  return device.batch ? MeasurementModeManager.getMeasurementModeForBatch(device.batch) === mode : undefined;
}

/** The mode in which the instrument measures, and whether the active package can use its colours. */
async function updateMeasurementMode(update: FamilyUpdate): Promise<void> {
  const { device, isDeviceReady, isCurrent } = update;
  await MeasurementModeManager.updateMeasurementModeForModel(device.model, isDeviceReady);
  if (!isCurrent() || device.isColorZephor1()) return;
  DeviceScanManager.showPackageFit(findPackageFit(update) ?? true);
}

/** Instruments that are calibrated on their tiles say when it is time. */
async function checkIfBrantixNeedsCalibration({ device, isCurrent }: FamilyUpdate): Promise<void> {
  if (!device.isCalibratable || !ModelDetector.isCalibratedOnTiles(device.model)) return;
  const isCalibrated = await device.isCalibrated();
  if (isCurrent() && !isCalibrated) storeActions.setConnectedDeviceNeedsCalibration(true);
}

/** Brings the settings that depend on the instrument in line with the connected one. */
export async function updateSettingsForDeviceFamily(update: FamilyUpdate): Promise<void> {
  const { device, isCurrent } = update;
  if (!isCurrent()) return;
  // A full phone can't keep it, but all that follows must hold there too.
  await SettingsManager.setHardwareModeFromDeviceType(device.deviceModel).catch(() => {});
  if (!isCurrent()) return;
  const ignoreScanCapDetection = await SettingsManager.isIgnoringShutterWarnings();
  if (!isCurrent()) return;
  const { disableScanCooldown = false } = themeProvider.options.scanningOptions ?? {};
  DeviceScanManager.setConfig({ disableScanCooldown, ignoreScanCapDetection });
  await updateMeasurementMode(update);
  if (!isCurrent()) return;
  await checkIfBrantixNeedsCalibration(update);
  if (isCurrent()) storeActions.setLastConnectedDevice(toLastDeviceInfo(device));
}
