import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { showRequestFailure } from '@/app/alerts/showRequestFailure';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { AccountWork } from '@/qc/AccountWork';
import type { QCJob } from '@/qc/records/QCJob';
import { revokeJobAccess } from '@/qc/sharing/revokeJobAccess';
import { forgetJobTeamAccess } from '@/qc/sharing/teamAccess';
import { QCData } from '@/qc/store/QCData';
import { useCloseJobPages } from '../useCloseJobPages';

/** A pass of the sync may take a job away before the service has answered whoever leaves it. */
const beingRemoved = new Set<string>();
export const isBeingRemoved = (jobUUID: string): boolean => beingRemoved.has(jobUUID);

async function revokeAllAccess({ uuid }: QCJob): Promise<void> {
  try {
    await revokeJobAccess(uuid);
  } catch (error) {
    const stored = await QCData.qcStore.fetchJob(uuid);
    if (stored?.updatedAt) throw error;
    // Of a job that never went up the cloud has nothing to revoke, only invitations may wait.
    await forgetJobTeamAccess(new AccountWork(), uuid);
  }
}

/** Answers whether the phone could store it. */
async function deleteEverywhere(job: QCJob): Promise<boolean> {
  await revokeAllAccess(job);
  return (await QCData.qcStore.saveJob(job.with({ isDeleted: 1 }))) !== undefined;
}

async function leave({ uuid }: QCJob): Promise<boolean> {
  await revokeJobAccess(uuid, CurrentUser.email);
  return QCData.qcStore.deleteJobTreeLocal(uuid).then(
    () => true,
    () => false,
  );
}

/** The owner deletes a job for everybody, a member leaves it. */
export function useRemoveJob(job: QCJob) {
  const closePages = useCloseJobPages(job.uuid);
  const { oneAtATime } = useOneAtATime();
  const isOwn = job.isOwnedByCurrentUser;

  const remove = (): Promise<void> =>
    oneAtATime(async () => {
      beingRemoved.add(job.uuid);
      try {
        if (await (isOwn ? deleteEverywhere(job) : leave(job))) closePages();
        else Alerts.GeneralError.show();
      } catch (error) {
        // The service could not be asked to end the access, so the job stays.
        showRequestFailure(error, () => void remove());
      } finally {
        beingRemoved.delete(job.uuid);
      }
    });
  return () =>
    AlertManager.showAlert(
      isOwn ? 'Delete Job' : 'Leave Job',
      isOwn ? 'Are you sure wish to delete this job?' : 'Are you sure wish to leave this shared job?',
      [
        { text: strings.buttons.delete, style: 'destructive', onPress: () => void remove() },
        { text: strings.buttons.cancel, style: 'cancel' },
      ],
    );
}
