/*
 * Reads the delta tolerance that is set in the store.
 */
import { useRootState } from './useRootState';

export const useGlobalTolerance = () => useRootState(({ colorNotation }) => colorNotation.deltaTolerance);
