import { useNavigation } from '@react-navigation/native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { QCData } from '@/qc/store/QCData';
import { qcSyncCoordinator } from '@/qc/sync/QCSyncCoordinator';
import { inTurn } from '../../inTurn';
import { jobRunReadiness } from './jobRunReadiness';

const syncingTexts = {
  noParts: 'This job has no parts available on this device yet. Let it finish syncing, then try again.',
  missingStandard:
    'One or more job parts are missing their color standard. Let the job finish syncing, then try again.',
};

/** Makes a run with its run steps, while no download changes the job. Nothing when the job isn't complete here yet. */
async function createRun(jobUUID: string): Promise<QCJobRun | undefined> {
  await qcSyncCoordinator.beginRunCreationWhenReady();
  try {
    const { reason } = jobRunReadiness(await QCData.qcStore.fetchJobSteps({ jobUUID }));
    if (reason) {
      SyncManager.Instance.scheduleSync();
      AlertManager.showAlert('Job data is still syncing', syncingTexts[reason]);
      return undefined;
    }
    const run = await QCData.qcStore.createNewQCJobRun({ jobUUID });
    if (!run) Alerts.GeneralError.show();
    return run;
  } finally {
    qcSyncCoordinator.endRunCreation();
  }
}

/** Into a run of the job: the one that was left open, or a new one. */
export function useStartRun(jobUUID: string) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();

  const resumeJobRun = ({ uuid: jobRunUUID }: QCJobRun) =>
    navigation.navigate('JobRun', { jobUUID, jobRunUUID });
  const startNewJobRun = async () => {
    const run = await createRun(jobUUID);
    if (!run) return;
    // A download can keep it waiting. iPhones would put it below a modal page that has come meanwhile.
    if (navigation.isFocused()) resumeJobRun(run);
    else await QCData.qcStore.discardEmptyRun(run.uuid);
  };

  const addJobRun = () =>
    oneAtATime(async () => {
      const open = await inTurn(() => QCData.qcStore.fetchLatestOpenJobRun(jobUUID));
      if (!open) return startNewJobRun();
      const { quality_control: texts, buttons } = strings;
      AlertManager.showAlert(
        texts.resume_run_prompt_title,
        texts.resume_run_prompt_body({ number: open.runNumber }),
        [
          { text: buttons.cancel, style: 'cancel' },
          { text: texts.resume_run, onPress: () => resumeJobRun(open) },
          { text: texts.start_new_run, onPress: () => void oneAtATime(startNewJobRun) },
        ],
      );
    });
  return { addJobRun, resumeJobRun };
}
