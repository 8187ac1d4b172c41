/*
 * Reads whether metamerism is switched on, from the store.
 */
import { useRootState } from './useRootState';

export const useMetamerismEnabled = () =>
  useRootState(({ colorNotation }) => colorNotation.metamerismEnabled);
