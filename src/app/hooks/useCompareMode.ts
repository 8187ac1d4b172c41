/*
 * Reads the compare mode by the rule in compareModeOf.
 */
import { compareModeOf } from '../state/compareModeOf';
import { useRootState } from './useRootState';

export const useCompareMode = () => useRootState(compareModeOf);
