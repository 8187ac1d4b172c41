/*
 * Follows the devForceEnabled flag of scan averaging in the central store.
 */
import { useRootState } from './useRootState';

export const useScanAveragingDevForce = () => useRootState(({ app }) => app.scanAveraging.devForceEnabled);
