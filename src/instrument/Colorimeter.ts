import { readJSON } from '@/app/settings/storedTexts';
import { ColorReading } from '@/color/ColorReading';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';
import { toNumber, toRecord, toText } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { nativeModules } from '@/platform/nativeModules';
import type { DeviceInfo, ScanRecord, VerificationResult } from '@/platform/nativeModules/Colorimeter.types';
import { ColorHardwareInfo } from './ColorHardwareInfo';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';
import { scanWithTimeout } from './scanning/scanWithTimeout';

const deviceInfoTickMs = 30_000;
const keepAliveCheckMs = 30_000;

/** One at a time in the whole app. */
const withNativeCalibrationLock = createTurns();

/** What the connected instrument tells the connection manager. */
export interface ConnectionOwner {
  shouldPreventAutoReconnect: boolean;
  onBatteryLevelUpdated(volts: number, percent: number): void;
  onCalibrationComplete(device: Colorimeter): void;
}

export type VerificationScanResult = Omit<VerificationResult, 'scan'> & {
  serial: string;
  scan: ColorReading;
};

/** By the distance from the closed shutter that the scan tells, else by the instrument's own word. */
function isShutterClosed(
  { delta_to_uncorrected_field_calibration: delta, is_shutter_closed }: ScanRecord,
  threshold: number,
): boolean {
  return delta === undefined ? is_shutter_closed === true : delta < threshold;
}

/** The connected instrument. Each connection makes a new one, so its identity stands for the connection. */
export class Colorimeter extends ColorHardwareInfo {
  /** An instrument that is gone, or was connected anew, runs no timers and tells nothing any more. */
  ownsConnection = true;
  connManager?: ConnectionOwner;
  /** Print instruments only. */
  measurementMode?: string;
  keepAliveTimeMS = 0;
  /** Milliseconds since 1970; nothing while keep-alive is off. */
  keepAliveEnabledAt?: number;
  private keepAliveTimeoutID?: ReturnType<typeof setInterval>;
  private deviceInfoTimeoutID?: ReturnType<typeof setInterval>;

  constructor(info: DeviceInfo, connManager: ConnectionOwner) {
    super(info);
    this.connManager = connManager;
    if (this.isBrantixPrint()) void this.loadMeasurementMode();
  }

  /** Device type, such as "color_zephor_3". */
  get deviceModel(): DeviceTypeId {
    return ModelDetector.deviceType(this.model) ?? 'brantix';
  }

  isBrantix = (): boolean => ModelDetector.isBrantix(this.model);
  isBrantix3 = (): boolean => ModelDetector.isBrantix3(this.model);
  isBrantixPrint = (): boolean => ModelDetector.isBrantixPrint(this.model);
  isColorZephor = (): boolean => ModelDetector.isColorZephor(this.model);
  isColorZephor1 = (): boolean => ModelDetector.isColorZephor1(this.model);
  isColorZephor1v2 = (): boolean => ModelDetector.isColorZephor1v2(this.model);
  isColorZephor2 = (): boolean => ModelDetector.isColorZephor2(this.model);
  isColorZephor3 = (): boolean => ModelDetector.isColorZephor3(this.model);
  isColorZephorPro = (): boolean => ModelDetector.isColorZephorPro(this.model);
  hasShutter = (): boolean => ModelDetector.hasShutter(this.model);
  deviceRequiresCalibrationBeforeUse = (): boolean =>
    ModelDetector.requiresCalibrationAtConnection(this.model);

  async requestColorScan(): Promise<ColorReading> {
    this.setDeviceInfoTickEnabled(false);
    try {
      const { measurementMode } = this;
      const options = measurementMode ? { measurement_mode: measurementMode } : {};
      return this.toReading(await scanWithTimeout(nativeModules.Colorimeter.requestColorScan(options)));
    } finally {
      this.setDeviceInfoTickEnabled(true);
    }
  }

  /** Gives nothing when the battery is dead. */
  async requestCalibrationScan(threshold = 0.5): Promise<ColorReading | undefined> {
    try {
      const scan = await scanWithTimeout(nativeModules.Colorimeter.requestCalibrationScan());
      if (this.hasShutter() && !isShutterClosed(scan, threshold)) {
        const { code } = ErrorCodes.ShutterClosedError;
        throw Object.assign(new Error('Shutter is not closed'), { code, scan });
      }
      return this.toReading(scan);
    } catch (error) {
      if (errorCodeOf(error) !== ErrorCodes.ErrDeadBatteryIOS) throw error;
      this.connManager?.onBatteryLevelUpdated(0.1, 0);
      return undefined;
    }
  }

  /** Takes one reading of the white reference, or one of each tile. */
  async setCalibration(readings: readonly ColorReading[]): Promise<void> {
    await withNativeCalibrationLock(async () => {
      // The call would reach the instrument that is connected by now.
      if (!this.ownsConnection) throw ErrorCodes.DeviceNotConnectedError;
      const scans = readings.map((reading) => reading.toJSON());
      await scanWithTimeout(nativeModules.Colorimeter.setCalibration(scans));
    });
    // As the instrument counts from now on; the next look at it comes later.
    this.last_cal_scan_count = this.scan_count;
    this.connManager?.onCalibrationComplete(this);
  }

  async computeVerificationScans(readings: readonly ColorReading[]): Promise<VerificationScanResult[]> {
    const results = await nativeModules.Colorimeter.computeVerificationScans(
      readings.map((reading) => reading.toJSON()),
    );
    return results.map((result) => ({
      ...result,
      serial: this.serial,
      scan: new ColorReading(result.scan),
    }));
  }

  isCalibrated(): Promise<boolean> {
    return nativeModules.Colorimeter.checkIsCalibrated();
  }

  async getDeviceInfo(): Promise<DeviceInfo> {
    const info = await nativeModules.Colorimeter.getDeviceInfo();
    this.updateInfo(info);
    this.connManager?.onBatteryLevelUpdated(info.battery_voltage, info.battery_level);
    return info;
  }

  async disconnect(): Promise<void> {
    this.stopKeepAliveCheck();
    this.switchKeepAlive(false);
    this.setDeviceInfoTickEnabled(false);
    await nativeModules.Colorimeter.disconnect();
  }

  /** Keeps the instrument awake for that long from now on; 0 lets it fall asleep. */
  updateKeepAliveTimeout(minutes: number): void {
    if (!this.ownsConnection) return;
    this.keepAliveTimeMS = 60_000 * minutes;
    if (this.keepAliveTimeoutID !== undefined) {
      this.stopKeepAliveCheck();
      this.switchKeepAlive(false);
    }
    if (minutes > 0) {
      this.switchKeepAlive(true);
      this.keepAliveTimeoutID = setInterval(() => this.checkKeepAlive(), keepAliveCheckMs);
    }
  }

  /** Reads battery and counters again and again, until a read fails. */
  setDeviceInfoTickEnabled(isEnabled: boolean): void {
    clearInterval(this.deviceInfoTimeoutID);
    this.deviceInfoTimeoutID = undefined;
    if (!isEnabled || !this.ownsConnection) return;
    const tick = setInterval(() => {
      this.getDeviceInfo().catch(() => {
        if (tick === this.deviceInfoTimeoutID) this.setDeviceInfoTickEnabled(false);
      });
    }, deviceInfoTickMs);
    this.deviceInfoTimeoutID = tick;
  }

  releaseConnectionOwnership(): void {
    this.ownsConnection = false;
    this.connManager = undefined;
    this.setDeviceInfoTickEnabled(false);
    this.stopKeepAliveCheck();
    this.keepAliveTimeMS = 0;
    this.keepAliveEnabledAt = undefined;
  }

  private checkKeepAlive(): void {
    const { keepAliveEnabledAt } = this;
    if (keepAliveEnabledAt !== undefined && Date.now() - keepAliveEnabledAt <= this.keepAliveTimeMS) return;
    this.stopKeepAliveCheck();
    if (keepAliveEnabledAt === undefined) return;
    // It falls asleep now, which is no loss to repair.
    if (this.connManager) this.connManager.shouldPreventAutoReconnect = true;
    this.switchKeepAlive(false);
  }

  private stopKeepAliveCheck(): void {
    clearInterval(this.keepAliveTimeoutID);
    this.keepAliveTimeoutID = undefined;
  }

  private switchKeepAlive(isOn: boolean): void {
    this.keepAliveEnabledAt = isOn ? Date.now() : undefined;
    // An instrument that is gone needs none.
    nativeModules.Colorimeter.setKeepAlive(isOn).catch(() => {});
  }

  private async loadMeasurementMode(): Promise<void> {
    const stored = await readJSON(`measurement_mode_${this.model}`).catch(() => undefined);
    this.measurementMode = toText(stored) ?? 'm2';
  }

  private toReading(scan: ScanRecord): ColorReading {
    return ColorReading.fromJSON({
      ...scan,
      ann_version_name: this.device_info.name,
      battery: toNumber(toRecord(scan).battery) || this.battery_voltage,
      firmware_version: this.firmware_version,
      is_charging: this.is_charging,
      model: scan.model || this.model,
    });
  }
}
