import type { QpSyncState } from '@/app/state/slices/app';
import type { SearchOutcome } from '@/search/SearchOutcome';

/** What becomes of libraries or products that the phone still lacks. */
export type FirstDownload = Exclude<SearchOutcome<never>, { state: 'found' }>;

/** Nothing when they have come, as far as the phone knows. */
export function firstDownloadOf({ isSyncing, error }: QpSyncState): FirstDownload | undefined {
  if (isSyncing) return { state: 'searching' };
  return error ? { state: 'failed', error } : undefined;
}
