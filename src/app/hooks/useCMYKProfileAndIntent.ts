/*
 * Reads both values separately; the array is new at each render.
 */
import { useRootState } from './useRootState';

export const useCMYKProfileAndIntent = () =>
  [
    useRootState(({ colorNotation }) => colorNotation.cmykProfile),
    useRootState(({ colorNotation }) => colorNotation.cmykIntent),
  ] as const;
