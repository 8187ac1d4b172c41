/*
 * Follows the developer switch for SQLite search in the central store.
 */
import { useRootState } from './useRootState';

export const useUseSQLiteSearch = () => useRootState(({ app }) => app.devFeatures.useSQLiteSearch);
