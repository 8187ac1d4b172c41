/*
 * Reads what the store keeps of the last connected instrument.
 */
import { useRootState } from './useRootState';

export const useLastConnectedDevice = () => useRootState(({ device }) => device.lastConnectedDevice);
