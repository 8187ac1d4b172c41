import { type ComponentType, useEffect } from 'react';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';
import { QCData } from '@/qc/store/QCData';
import { waitForOpenedJob } from '@/qc/sync/openedJob';
import { Loader } from '../kit/Loader';
import { getQCJob } from '../recordHandoff';
import { useQCData } from '../useQCData';

interface JobPageProps {
  route: { params: { jobUUID: string } };
}

function JobOnItsWay({ jobUUID }: { jobUUID: string }) {
  useEffect(() => {
    const end = waitForOpenedJob(jobUUID);
    SyncManager.Instance.scheduleSync();
    return end;
  }, [jobUUID]);
  return <Loader text={strings.quality_control.job_on_its_way} />;
}

/** Locks a page until all of its job has come down, which then comes first: half a job could be taken for all of it. */
export const whenWhole = <Props extends JobPageProps>(Page: ComponentType<Props>) =>
  function WholeJobPage(props: Props) {
    const { jobUUID } = props.route.params;
    const { data: isWhole } = useQCData(
      async () => !(await QCData.qcStore.fetchJobsOnTheirWay()).has(jobUUID),
      // Pages hand over whole jobs only.
      getQCJob(jobUUID) && true,
    );
    if (isWhole === undefined) return <Loader text="Loading Job" />;
    return isWhole ? <Page {...props} /> : <JobOnItsWay jobUUID={jobUUID} />;
  };
