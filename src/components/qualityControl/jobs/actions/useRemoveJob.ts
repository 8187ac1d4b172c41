import { AlertManager } from '@/app/alerts/AlertManager';
import { showRequestFailure } from '@/app/alerts/showRequestFailure';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import type { QCJob } from '@/qc/records/QCJob';
import { deleteJob } from '@/qc/sharing/deleteJob';
import { leaveJob } from '@/qc/sync/leaveJob';
import { useCloseJobPages } from '../useCloseJobPages';

/** A pass of the sync may take a job away before the service has answered whoever leaves it. */
const beingRemoved = new Set<string>();
export const isBeingRemoved = (jobUUID: string): boolean => beingRemoved.has(jobUUID);

/** The owner deletes a job for everybody, a member leaves it. */
export function useRemoveJob(job: QCJob) {
  const closePages = useCloseJobPages(job.uuid);
  const { isBusy, oneAtATime } = useOneAtATime();
  const isOwn = job.isOwnedByCurrentUser;

  const remove = (): Promise<void> =>
    oneAtATime(async () => {
      beingRemoved.add(job.uuid);
      try {
        await (isOwn ? deleteJob(job) : leaveJob(job.uuid));
        closePages();
      } catch (error) {
        // The service could not be asked, or the phone is full, so the job stays.
        showRequestFailure(error, () => void remove());
      } finally {
        beingRemoved.delete(job.uuid);
      }
    });
  const removeJob = () =>
    AlertManager.showAlert(
      isOwn ? 'Delete Job' : 'Leave Job',
      isOwn ? 'Are you sure wish to delete this job?' : 'Are you sure wish to leave this shared job?',
      [
        { text: strings.buttons.delete, style: 'destructive', onPress: () => void remove() },
        { text: strings.buttons.cancel, style: 'cancel' },
      ],
    );
  return { isRemoving: isBusy, removeJob };
}
