/*
 * Reads the device slice's batchRestriction and follows its changes.
 */
import { useRootState } from './useRootState';

export const useBatchRestriction = () => useRootState(({ device }) => device.batchRestriction);
