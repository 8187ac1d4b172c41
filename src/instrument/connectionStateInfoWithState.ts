/*
 * Builds a full status from a bare state: only DEVICE_READY counts as ready, progress starts at 0,
 * and found instruments are empty unless given.
 */
import { ConnectionState } from '@/app/state/ConnectionState';
import type { DeviceConnectionStatus } from '@/app/state/DeviceConnectionStatus';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';

export const connectionStateInfoWithState = (
  state: ConnectionState,
  discoveredDevices: Peripheral[] = [],
): DeviceConnectionStatus => ({
  currentState: state,
  calibrationFetchProgress: 0,
  isConnectedAndReady: state === ConnectionState.DEVICE_READY,
  discoveredDevices,
});
