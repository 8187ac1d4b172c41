/*
 * Reads which delta E type is set in the store.
 */
import { useRootState } from './useRootState';

export const useDeltaEType = () => useRootState(({ colorNotation }) => colorNotation.deltaEType);
