import type { SqlConnection } from '@/platform/database/types';
import { QCTable, SHARE_RECONCILE_QUEUE_TABLE } from './QCTable';

/**
 * From now on a run that comes back after it was discarded asks for its shares, whatever brings it back: while it was gone,
 * nobody went on with those that had failed. Lives as long as the connection.
 */
export const shareReturnedRuns = ({ run }: SqlConnection) =>
  run(`CREATE TEMP TRIGGER IF NOT EXISTS run_returned AFTER UPDATE OF isDeleted ON ${QCTable.jobRuns}
    WHEN old.isDeleted = 1 AND new.isDeleted = 0 BEGIN
      INSERT INTO ${SHARE_RECONCILE_QUEUE_TABLE} (jobUUID, retryCount, lastAttemptAt, createdAt)
        VALUES (new.jobUUID, 0, 0, new.locallyUpdatedAt)
        ON CONFLICT DO UPDATE SET createdAt = excluded.createdAt;
    END`);
