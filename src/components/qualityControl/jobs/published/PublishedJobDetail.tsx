import { type StaticScreenProps, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { DataStore } from '@/datastore/DataStore';
import { SyncManager } from '@/datastore/sync/SyncManager';
import type { RouteParams } from '@/navigation/RouteParams';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';
import { AppScrollView } from '@/ui/AppScrollView';
import { Loader } from '../../kit/Loader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { bottomButtonStyle, QCSolidButton } from '../../kit/QCSolidButton';
import { InProgressRuns } from '../../runs/start/InProgressRuns';
import { useStartRun } from '../../runs/start/useStartRun';
import { useAcceptJobShareEffect } from '../../team/useAcceptJobShareEffect';
import { JobMenu } from '../actions/JobMenu';
import { JobDetailHeader } from '../detail/JobDetailHeader';
import { useJob } from '../useJob';
import { usePublishedJob } from './usePublishedJob';

/** The home of a job once its parts are fixed: its open runs, its results, and the way into a new run. */
export function PublishedJobDetail({ route }: StaticScreenProps<RouteParams['PublishedJobDetail']>) {
  const { jobUUID } = route.params;
  const navigation = useNavigation();
  const { data: job } = useJob(jobUUID);
  const { data, reload } = usePublishedJob(jobUUID);
  const { addJobRun, resumeJobRun } = useStartRun(jobUUID);
  useAcceptJobShareEffect(job);
  useFocusEffect(useCallback(() => SyncManager.Instance.scheduleSync(), []));
  if (!job || !data) return <Loader text="Loading Job" />;

  async function discard({ uuid }: QCJobRun) {
    if (!(await DataStore.qcStore.discardJobRuns([uuid]))) Alerts.GeneralError.show();
    void enqueueShareReconciliation(jobUUID);
    await reload();
  }
  const openPart = ({ uuid: jobStepUUID }: { uuid: string }) =>
    navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID, readOnly: true });
  return (
    <PageContainer>
      <AppScrollView>
        <JobDetailHeader
          disabled
          job={job}
          parts={data.jobSteps}
          onIndexSelected={(index) => openPart(data.jobSteps[index])}
        />
        <InProgressRuns
          {...data}
          onResume={resumeJobRun}
          onDiscard={(run) => void discard(run)}
          onManage={() => navigation.navigate('UnfinishedRuns', { jobUUID })}
        />
      </AppScrollView>
      <QCSolidButton onPress={() => void addJobRun()} style={bottomButtonStyle}>
        Add Job Run
      </QCSolidButton>
      <JobMenu job={job} />
    </PageContainer>
  );
}
