/*
 * Follows the number of scans per reading in the central store.
 */
import { useRootState } from './useRootState';

export const useScanAveragingMode = () => useRootState(({ app }) => app.scanAveraging.mode);
