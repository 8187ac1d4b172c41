/*
 * Reads the batches that the connected instrument supports.
 */
import { useRootState } from './useRootState';

export const useConnectedDeviceSupportedBatches = () =>
  useRootState(({ device }) => device.connectedDeviceSupportedBatches);
