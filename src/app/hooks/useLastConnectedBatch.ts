/*
 * Reads the batch that was connected last, from the store.
 */
import { useRootState } from './useRootState';

export const useLastConnectedBatch = () => useRootState(({ device }) => device.lastConnectedBatch);
