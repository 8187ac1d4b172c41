/*
 * Reads all devFeatures together, so views follow the whole object.
 */
import { useRootState } from './useRootState';

export const useDevFeatures = () => useRootState(({ app }) => app.devFeatures);
