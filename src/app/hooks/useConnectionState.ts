/*
 * Reads the whole connection state, not only its currentState.
 */
import { useRootState } from './useRootState';

export const useConnectionState = () => useRootState(({ device }) => device.connectionState);
