/*
 * Reads the hasConnectedToCZ3 flag from the device slice.
 */
import { useRootState } from './useRootState';

export const useHasConnectedToCZ3 = () => useRootState(({ device }) => device.hasConnectedToCZ3);
