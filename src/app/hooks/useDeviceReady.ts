/*
 * Tells whether scanning can start: a ready instrument or the simulator. The store hook stands
 * first because hooks must run at each render.
 */
import { SettingsManager } from '../settings/SettingsManager';
import { ConnectionState } from '../state/ConnectionState';
import { useRootState } from './useRootState';

export const useDeviceReady = () =>
  useRootState(({ device }) => device.connectionState.currentState === ConnectionState.DEVICE_READY) ||
  SettingsManager.isSimulator;
