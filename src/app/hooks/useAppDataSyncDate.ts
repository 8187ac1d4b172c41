/*
 * Reads the sync date and redraws only when its instant changes.
 */
import { useRootState } from './useRootState';

const isSameInstant = (a: Date, b: Date) => a.getTime() === b.getTime();

export const useAppDataSyncDate = () => useRootState(({ app }) => app.appDataSyncDate, isSameInstant);
