/*
 * Merges the connected instrument with the last known one, outside the selectors, whenever either
 * changes.
 */
import { instrumentInfo } from '../state/instrumentInfo';
import { useRootState } from './useRootState';

export const useConnectedDeviceInfo = () => {
  const connected = useRootState(({ device }) => device.connectedDeviceInfo);
  const last = useRootState(({ device }) => device.lastConnectedDevice);
  return instrumentInfo(connected, last);
};
