/*
 * Reads whether a scan is running, from productSearch.
 */
import { useRootState } from './useRootState';

export const useIsScanning = () => useRootState(({ productSearch }) => productSearch.isScanning);
