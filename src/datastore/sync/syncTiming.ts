import type { ChangeSource } from '../events';

/** Even when nothing calls for it, a pass is due after so long. */
export const PERIODIC_SYNC_INTERVAL_MS = 180_000;

/** Paged downloads ask again for what changed shortly before their cursor. */
export const DOWNSYNC_CURSOR_OVERLAP_MS = 900_000;

/** `last` is when the last pass ended, in milliseconds since 1970. */
export const shouldPeriodicSync = (
  last: number | null,
  now: number,
  interval = PERIODIC_SYNC_INTERVAL_MS,
): boolean => last === null || now - last > interval;

/** What came from the cloud need not go back there. */
export const shouldScheduleSyncForDataChange = (source: ChangeSource): boolean => source !== 'remote';

export const overlappedSince = (date: Date, overlap = DOWNSYNC_CURSOR_OVERLAP_MS): Date =>
  new Date(date.getTime() - overlap);
