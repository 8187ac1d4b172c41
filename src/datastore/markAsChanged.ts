import type { ADBase } from '@/color/ADBase';

/**
 * The next sync uploads the record, even one that the service has refused before, and other phones see that it is newer
 * than theirs.
 */
export function markAsChanged(record: ADBase): void {
  record.touch();
  record.isSynced = false;
  record.syncFailCount = 0;
}
