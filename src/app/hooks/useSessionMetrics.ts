/*
 * Hands components the session metrics from the central store's app state.
 */
import { useRootState } from './useRootState';

export const useSessionMetrics = () => useRootState(({ app }) => app.sessionMetrics);
