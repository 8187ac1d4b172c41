/*
 * Calibrates the connected instrument with a scan of its white reference, either a recent one from
 * the cache or a new one. A request checks the battery, finds or takes the scan, shows it to the
 * listener, sends it to the device and stores it for reuse. Requests for the same device share one
 * run. The device is captured at the start and compared again after waiting, so a run whose
 * instrument was lost or replaced ends with the error for a missing connection.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { Colorimeter } from '../Colorimeter';
import type { ConnectionListener } from '../connection/ConnectionListener';
import { isDeadBattery } from '../connection/isDeadBattery';
import { ErrorCodes } from '../ErrorCodes';
import { errorWithCalibrationScan } from '../errorWithCalibrationScan';
import type { CalibrationCache } from './CalibrationCache';

interface Connection {
  readonly listener?: ConnectionListener;
  readonly connectedDevice: Colorimeter | null;
}

const ignore = () => {};

/** Tells the connected instrument its white reference. */
export class WhitePointCalibration {
  /**
   * The device is kept beside the promise so that a run begun for an earlier instrument isn't
   * joined by a request for the present one.
   */
  private running?: { device: Colorimeter | null; scan: Promise<ColorReading> };

  constructor(
    private readonly connection: Connection,
    private readonly cache: CalibrationCache,
  ) {}

  /** Whether the connected instrument is being calibrated. */
  get isRunning(): boolean {
    return this.running !== undefined && this.running.device === this.connection.connectedDevice;
  }

  /**
   * Gives the scan that it was calibrated with: a recent one, unless a new one is forced. Who asks while a
   * calibration runs gets what comes of that one.
   */
  request(isForced = false, threshold = 3): Promise<ColorReading> {
    if (this.running && this.isRunning) return this.running.scan;
    const scan = this.start(isForced, threshold).finally(() => {
      // A run for another device may have taken this place meanwhile, and the end of the older one
      // must not remove it.
      if (this.running?.scan === scan) this.running = undefined;
    });
    this.running = { device: this.connection.connectedDevice, scan };
    return scan;
  }

  private async start(isForced: boolean, threshold: number): Promise<ColorReading> {
    const { connectedDevice: device, listener } = this.connection;
    if (!device) throw ErrorCodes.DeviceNotConnectedError;
    if (isDeadBattery(device.battery_voltage, device.battery_level)) {
      listener?.onDeadBattery();
      throw Object.assign(new Error('The battery is empty'), { code: ErrorCodes.ErrDeadBatteryIOS });
    }
    // A forced request skips the cache; otherwise a new scan is taken only when no usable one is
    // found.
    const scan =
      (!isForced && (await this.findRecentScan(device))) || (await this.takeScan(device, threshold));
    await this.calibrate(device, scan);
    // The entry gets the present time even for a reused scan, so its time for reuse starts again.
    // A failure to store it doesn't fail the calibration.
    await this.cache
      .setLastCalibrationScanForDevice(device, { date: new Date(), colorReading: scan })
      .catch(ignore);
    this.assertIsConnected(device);
    return scan;
  }

  private assertIsConnected(device: Colorimeter): void {
    if (device !== this.connection.connectedDevice) throw ErrorCodes.DeviceNotConnectedError;
  }

  private async findRecentScan(device: Colorimeter): Promise<ColorReading | undefined> {
    // A damaged or unreadable entry counts as none and leads to a new scan.
    const cached = await this.cache.lastCalibrationScan().catch(ignore);
    this.assertIsConnected(device);
    return cached && this.cache.isCalibrationScanUsable(cached) ? cached.colorReading : undefined;
  }

  private async takeScan(device: Colorimeter, threshold: number): Promise<ColorReading> {
    try {
      const scan = await device.requestCalibrationScan(threshold);
      if (!scan) throw ErrorCodes.GeneralCalibrationFailedError('invalid calibration scan');
      return scan;
    } catch (error) {
      // A lost connection takes precedence over the error that it caused.
      this.assertIsConnected(device);
      throw error;
    }
  }

  private async calibrate(device: Colorimeter, scan: ColorReading): Promise<void> {
    try {
      await this.setCalibrationAfterScanCaptured(device, scan);
    } catch (error) {
      this.assertIsConnected(device);
      // The refused scan must not be offered to the next request, so it leaves the cache before
      // the error goes out with the scan attached.
      await this.cache.clearCalibrationCache(device.serial).catch(ignore);
      this.assertIsConnected(device);
      throw errorWithCalibrationScan(error, scan);
    }
  }

  private async setCalibrationAfterScanCaptured(device: Colorimeter, scan: ColorReading): Promise<void> {
    const { serial, model } = device;
    this.assertIsConnected(device);
    try {
      // The listener is awaited before the scan is sent, so the instrument can go away meanwhile,
      // hence the check that follows.
      await this.connection.listener?.onCalibrationScanCaptured?.(scan, { serial, model, device });
    } catch {
      // The calibration matters more.
    }
    this.assertIsConnected(device);
    await device.setCalibration([scan]);
    this.assertIsConnected(device);
  }
}
