import type { ConnectionErrorInfo, DeviceConnectionStatus } from '@/app/state/DeviceConnectionStatus';
import type { ColorReading } from '@/color/ColorReading';
import type { Colorimeter } from '../Colorimeter';

/** The instrument that a calibration scan came from. */
export interface CalibrationSource {
  serial: string;
  model: string;
  device: Colorimeter;
}

/** Who hears of the connection. Nobody waits for its answers, but for that to a calibration scan. */
export interface ConnectionListener {
  onConnectionStateChange(info: DeviceConnectionStatus): unknown;
  onConnectionError(error: ConnectionErrorInfo): unknown;
  onBatteryLevelUpdated(volts: number, percent: number): void;
  onDeadBattery(): void;
  onButtonPress(serial: string): void;
  onOperationError?(error: Error, context: Record<string, string>): void;
  /** Comes before the instrument is calibrated with the scan. */
  onCalibrationScanCaptured?(scan: ColorReading, source: CalibrationSource): unknown;
}
