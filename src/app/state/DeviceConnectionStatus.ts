import type { ColorimeterEvents, Peripheral } from '@/platform/nativeModules/Colorimeter.types';
import type { ConnectionState } from './ConnectionState';

export interface DeviceConnectionStatus {
  currentState: ConnectionState;
  /** Percent of the calibration data that has arrived. */
  calibrationFetchProgress: number;
  isConnectedAndReady: boolean;
  /** Only while the app looks for instruments. */
  discoveredDevices?: Peripheral[];
}

export type ConnectionErrorInfo = ColorimeterEvents['didError'] & {
  /** What was known of the instrument when the error came. */
  deviceContext?: Record<string, string>;
};
