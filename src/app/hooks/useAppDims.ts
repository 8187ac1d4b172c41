/*
 * Reads appDims from the store for views that need it.
 */
import { useRootState } from './useRootState';

export const useAppDims = () => useRootState(({ app }) => app.appDims);
