/*
 * Runs a colour scan from request to reading and keeps the app's state in step with it.
 * requestColorScan refuses early when the instrument rests or is missing, then hands prepare and
 * captureColorScan to ScanRequestLifecycle, which gets the time limit and the errors to use.
 * ScanPace handles warmup, the last scan and the cooldown. The device is fixed at the start of a
 * request, and the stage check is called after waits, before results are used.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorReading } from '@/color/ColorReading';
import { ModelDetector } from '@/color-science/ModelDetector';
import { strings } from '@/i18n/strings';
import { waitAtMost } from '@/lib/waitAtMost';
import { askForCalibration } from './askForCalibration';
import type { Colorimeter } from './Colorimeter';
import { ConnectionManager } from './ConnectionManager';
import { isDeadBattery } from './connection/isDeadBattery';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';
import { MeasurementModeManager } from './modes/MeasurementModeManager';
import { captureSupportedBatchesForCurrentDevice } from './modes/supportedBatches';
import { ScanPace } from './scanning/ScanPace';
import { ScanRequestLifecycle, type StageCheck } from './scanning/ScanRequestLifecycle';

/**
 * Covers only the steps before the scan, namely loading the last scan and setting the measurement
 * mode.
 */
const preparationLimitMs = 30_000;
/**
 * Bounds the extra question after a failed scan, so that the user isn't kept waiting long for the
 * error.
 */
const batteryLimitMs = 5000;
/**
 * This many are allowed; the next one brings the request for a calibration.
 */
const scansPerCalibration = 50;

/**
 * Choices for a single request, in addition to the lasting ones in ScanConfig.
 */
export interface ScanRequestOptions {
  /** Scan also while the instrument rests. */
  disableCooldown?: boolean;
  /** Give a reading of the closed shutter like any other. */
  ignoreCapDetection?: boolean;
}

interface ScanConfig {
  disableScanCooldown: boolean;
  ignoreScanCapDetection: boolean;
}

const ignore = () => {};

/**
 * Compares the object, not the serial: the same instrument connected anew is another Colorimeter
 * and doesn't count.
 */
const isConnected = (device: Colorimeter) => device === ConnectionManager.connectedDevice;

const showScanCounts = ({ scan_count, scans_until_next_calibration }: Colorimeter) =>
  storeActions.patchConnectedDeviceInfo({ scan_count, scans_until_next_calibration });

/** Takes every colour scan of the app. */
class ScanManager {
  /** While a library editor measures standards. */
  is_library_manager_scanning = false;
  /** While the user is on the colour match page. */
  isColorMatchActive = false;

  private options: ScanConfig = { disableScanCooldown: false, ignoreScanCapDetection: false };
  private readonly requests = new ScanRequestLifecycle();
  private readonly pace = new ScanPace(this);

  get config(): Readonly<ScanConfig> {
    return this.options;
  }

  setConfig(options: ScanConfig): void {
    // Replaces both settings together, so a caller that wants to change one must pass on the
    // other.
    this.options = options;
  }

  get isScanning(): boolean {
    return this.requests.isScanning;
  }

  reloadScanInfoAndApplyWarmup(device: Colorimeter): Promise<void> {
    return this.pace.reloadScanInfoAndApplyWarmup(device);
  }

  applyWarmup(): Promise<void> {
    return this.pace.applyWarmup();
  }

  /** Fails with one of the `ErrorCodes`. */
  async requestColorScan(options: ScanRequestOptions = {}): Promise<ColorReading> {
    // The cooldown is checked before the connection, so a resting instrument that is gone gives
    // the cooldown error.
    const isResting = store.getState().device.deviceScanCooldown > 0;
    if (isResting && !options.disableCooldown) throw ErrorCodes.DeviceInCooldownError;
    // All stages work with this one object. If the connection changes meanwhile, isCurrentDevice
    // turns false instead of the scan moving to another instrument.
    const { connectedDevice: device } = ConnectionManager;
    if (!device) throw ErrorCodes.DeviceNotConnectedError;
    return this.requests.run({
      prepare: (stageCheck) => this.prepare(device, stageCheck),
      capture: (stageCheck) => this.captureColorScan(device, options, stageCheck),
      isCurrentDevice: () => isConnected(device),
      preparationTimeoutMs: preparationLimitMs,
      timeoutError: {
        code: ErrorCodes.SoftwareScanTimeout,
        message: 'Scan preparation timed out. Please try again.',
      },
      disconnectedError: ErrorCodes.DeviceNotConnectedError,
      busyError: {
        code: ErrorCodes.ScanningInstrumentFailure,
        message: 'A scan is already in progress.',
      },
    });
  }

  /** Tells whether the active package can use what the instrument measures, and the user where it matters. */
  showPackageFit(isCompatible: boolean): void {
    // The mark in the store is set either way, so a fitting result also clears an earlier misfit.
    storeActions.setDeviceIncompatibleWithPackageBatch(!isCompatible);
    if (!isCompatible && this.isColorMatchActive) Alerts.DeviceIncompatibleWithPackage.show();
  }

  private async prepare(device: Colorimeter, stageCheck: StageCheck): Promise<void> {
    // The last scan is loaded before the measurement mode is ensured; both must finish before
    // capture.
    await this.pace.loadLastScan(device, stageCheck);
    await MeasurementModeManager.ensureMeasurementModeForConnectedDevice();
  }

  private async captureColorScan(
    device: Colorimeter,
    { ignoreCapDetection }: ScanRequestOptions,
    stageCheck: StageCheck,
  ): Promise<ColorReading> {
    // Taken before the instrument is asked, as it serves both the cooldown and the reading's
    // creation time.
    const scanStartedAt = Date.now();
    const scan = await this.scanWith(device);
    const scanFinishedAt = Date.now();
    // Nothing has been stored yet, so a request that is no longer valid ends here without a trace
    // in the app's state.
    stageCheck();

    // An old scan that was looked at may have been of another family.
    storeActions.setHardwareModeFromDeviceType(device.deviceModel);
    captureSupportedBatchesForCurrentDevice(device, scan.supported_batches);
    // Stands before the shutter check, so a scan of the closed shutter counts towards the cooldown
    // too.
    this.pace.updateDeviceCooldown({ scan, scanStartedAt, scanFinishedAt });
    // Not awaited, since the reading doesn't depend on it and its failure shouldn't cost the user
    // the scan.
    MeasurementModeManager.updateBatchesFromScan(scan.batched_labs, scan.model).catch(ignore);
    this.checkPackageBatch(scan);
    scan.titleOverride = () => strings.color_sensor.color_scan_title;
    scan.locallyCreatedAt = new Date(scanStartedAt).toISOString();

    // Either the lasting setting or the single request is enough to switch the cap detection off.
    const mindsCap = !this.options.ignoreScanCapDetection && !ignoreCapDetection;
    if (mindsCap && scan.is_shutter_closed && ModelDetector.hasShutterOrCap(scan.model)) {
      // A closed shutter shows the instrument its white reference.
      await device.setCalibration([scan]).catch(ignore);
      // Setting the calibration took time, so the request is checked again before the shutter
      // error is tracked and thrown.
      stageCheck();
      const { code } = ErrorCodes.ShutterClosedError;
      const context = ConnectionManager.getDiagnosticContext(device);
      appTracker.trackScanError(code, { ...context, error_msg: 'shutter_closed' });
      throw ErrorCodes.ShutterClosedError;
    }
    // Runs beside the return of the reading, which doesn't wait for it. Scans that ended in the
    // shutter error don't get this far.
    this.checkCalibrationStatus(device).catch(ignore);
    showScanCounts(device);
    return scan;
  }

  /** An instrument that refuses a scan may not say that its battery is empty, so it is asked. */
  private async scanWith(device: Colorimeter): Promise<ColorReading> {
    try {
      return await device.requestColorScan();
    } catch (error) {
      // After a timeout or a lost connection another question would only add to the wait, so the
      // first error goes on unchanged.
      const hasAnswered = errorCodeOf(error) !== ErrorCodes.SoftwareScanTimeout && isConnected(device);
      if (hasAnswered) await waitAtMost(batteryLimitMs, device.getDeviceInfo()).catch(ignore);
      // The battery fields are read only after the query. If it failed or took too long, the
      // values known before decide.
      if (!hasAnswered || !isDeadBattery(device.battery_voltage, device.battery_level)) throw error;
      // The code alone tells the cause to callers, and it is used on every platform despite its
      // name.
      throw Object.assign(new Error('The battery is empty'), { code: ErrorCodes.ErrDeadBatteryIOS });
    }
  }

  private checkPackageBatch({ batched_labs }: ColorReading): void {
    // Only the first batch of the filter is compared; without one, or without measured batches,
    // the earlier mark stays as it is.
    const [wanted] = CurrentUser.batchesFilterForColorReading ?? [];
    if (!wanted || batched_labs.length === 0) return;
    // Called below without its object, so this method must not depend on `this`.
    const modeOf = MeasurementModeManager.getMeasurementModeForBatch;
    // One measured batch with the same mode as the wanted one is enough; the batches themselves
    // needn't be equal.
    this.showPackageFit(batched_labs.some(({ batch }) => batch && modeOf(batch) === modeOf(wanted)));
  }

  private async checkCalibrationStatus(device: Colorimeter): Promise<void> {
    if (!device.isColorZephor2() && !device.isColorZephor3() && !device.isBrantix3()) return;
    // The count is judged after fresh device info, and the connection is checked again because the
    // instrument may have gone meanwhile.
    await device.getDeviceInfo();
    if (!isConnected(device)) return;
    showScanCounts(device);
    // With 50 scans since the calibration nothing happens; with 51 the state changes and the
    // calibration page opens.
    if (device.scans_since_calibration > scansPerCalibration) askForCalibration();
  }
}

export const DeviceScanManager = new ScanManager();
