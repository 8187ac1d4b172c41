/*
 * Reads whether the connected instrument needs calibration, from the store.
 */
import { useRootState } from './useRootState';

export const useConnectedDeviceNeedsCalibration = () =>
  useRootState(({ device }) => device.connectedDeviceNeedsCalibration);
