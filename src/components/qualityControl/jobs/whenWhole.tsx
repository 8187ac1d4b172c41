import { type ComponentType, useEffect, useEffectEvent, useRef } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { SyncManager } from '@/datastore/sync/SyncManager';
import { strings } from '@/i18n/strings';
import { QCData } from '@/qc/store/QCData';
import { onJobsArrived } from '@/qc/sync/onJobsArrived';
import { waitForOpenedJob } from '@/qc/sync/openedJob';
import { Loader } from '../kit/Loader';
import { getQCJob } from '../recordHandoff';
import { useQCData } from '../useQCData';
import { isBeingRemoved } from './actions/useRemoveJob';
import { useCloseJobPages } from './useCloseJobPages';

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

/** Closes all pages of a job that was deleted elsewhere, or is no longer shared, also while others cover this one. */
function useLeavingGoneJob(jobUUID: string): void {
  const closePages = useCloseJobPages(jobUUID);
  const known = useRef(getQCJob(jobUUID));
  const look = useEffectEvent(async () => {
    const { qcStore } = QCData;
    const job = await qcStore.fetchJob(jobUUID);
    if (job) known.current = job;
    else if (known.current && (await qcStore.isJobGone(jobUUID)) && !isBeingRemoved(jobUUID) && closePages())
      AlertManager.showAlertInTurn(known.current.name, strings.quality_control.job_gone);
  });
  useEffect(() => {
    void look();
    return onJobsArrived((uuid) => {
      if (uuid === undefined || uuid === jobUUID) void look();
    });
  }, [jobUUID]);
}

/** Locks a page until all of its job has come down, which then comes first: half a job could be taken for all of it. */
export const whenWhole = <Props extends JobPageProps>(Page: ComponentType<Props>) =>
  function WholeJobPage(props: Props) {
    const { jobUUID } = props.route.params;
    useLeavingGoneJob(jobUUID);
    const { data: isWhole } = useQCData(
      async () => !(await QCData.qcStore.fetchJobsOnTheirWay()).has(jobUUID),
      // Pages hand over whole jobs only.
      getQCJob(jobUUID) && true,
    );
    if (isWhole === undefined) return <Loader text="Loading Job" />;
    return isWhole ? <Page {...props} /> : <JobOnItsWay jobUUID={jobUUID} />;
  };
