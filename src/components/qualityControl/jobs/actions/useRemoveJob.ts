import { StackActions, useNavigation, useNavigationState } from '@react-navigation/native';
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
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  const ownPages = useNavigationState(({ routes }) => {
    const isOther = ({ params }: { params?: object }) =>
      !(params && 'jobUUID' in params && params.jobUUID === job.uuid);
    return routes.length - 1 - routes.findLastIndex(isOther);
  });
  const isOwn = job.isOwnedByCurrentUser;

  const remove = (): Promise<void> =>
    oneAtATime(async () => {
      try {
        if (await (isOwn ? deleteEverywhere(job) : leave(job)))
          navigation.dispatch(StackActions.pop(ownPages));
        else Alerts.GeneralError.show();
      } catch (error) {
        // The service could not be asked to end the access, so the job stays.
        showRequestFailure(error, () => void remove());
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
