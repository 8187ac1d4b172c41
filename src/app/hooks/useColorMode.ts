/*
 * Reads the colour notation mode and follows its changes.
 */
import { useRootState } from './useRootState';

export const useColorMode = () => useRootState(({ colorNotation }) => colorNotation.colorNotationMode);
