/*
 * Reads whether scan values are to be hidden.
 */
import { useRootState } from './useRootState';

export const useHideScanValues = () => useRootState(({ app }) => app.hideScanValues);
