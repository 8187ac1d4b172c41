import { StackActions, useNavigation } from '@react-navigation/native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { appData } from '@/datastore/sync/appData/appData';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { strings } from '@/i18n/strings';
import { waitAtMost } from '@/lib/waitAtMost';
import { AccountWork, normalEmail } from '@/qc/AccountWork';
import type { QCJob } from '@/qc/records/QCJob';
import { enqueueJobTeamAccess } from '@/qc/sharing/teamAccess';
import { setQCJob } from '../../recordHandoff';

type Member = DocumentShare['member'];

/** The question whom to share with must not come long after the press. */
const longestWaitMs = 5000;

/** Whom the job is shared with, besides the user. Nobody while the service can't be asked. */
async function readMembers(uuid: string): Promise<Member[]> {
  const own = new AccountWork().email;
  const shares = await waitAtMost(longestWaitMs, appData.sharesForUUID({ collection: 'jobs', uuid })).catch(
    () => undefined,
  );
  return (shares ?? [])
    .map(({ member }) => member)
    .filter(({ email, role }) => role !== 'owner' && normalEmail(email) !== own);
}

/** Nobody gets a mail: the members know the job already. */
async function shareCopy({ uuid: jobUUID, owner: sharerEmail }: QCJob, members: readonly Member[]) {
  try {
    await Promise.all(
      members.map(({ email, role }) =>
        enqueueJobTeamAccess({ jobUUID, email, sharerEmail, role, status: 'pending' }),
      ),
    );
  } catch {
    const { copy_reshare_failed_title, copy_reshare_failed_message } = strings.quality_control;
    AlertManager.showAlert(copy_reshare_failed_title, copy_reshare_failed_message);
  }
}

/** Makes a draft with the same parts and opens it. Of a shared job it asks whether the same people get the copy. */
export function useCopyJob(jobUUID: string) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();

  async function copy(members: readonly Member[] = []) {
    const { store } = new AccountWork();
    const job = await store.fetchJob(jobUUID);
    const copied = job && (await store.copyJob(job, await store.fetchJobSteps({ jobUUID })));
    if (!copied) return Alerts.GeneralError.show();
    if (members.length > 0) await shareCopy(copied, members);
    setQCJob(copied);
    if (navigation.isFocused()) navigation.dispatch(StackActions.push('JobDetail', { jobUUID: copied.uuid }));
  }

  return () =>
    oneAtATime(async () => {
      const members = await readMembers(jobUUID);
      if (!navigation.isFocused()) return;
      if (members.length === 0) return copy();
      const { quality_control, buttons } = strings;
      AlertManager.showAlert(
        quality_control.copy_share_prompt_title,
        quality_control.copy_share_prompt_message({ count: members.length }),
        [
          { text: buttons.yes, onPress: () => void oneAtATime(() => copy(members)) },
          { text: buttons.no, style: 'cancel', onPress: () => void oneAtATime(copy) },
        ],
      );
    });
}
