import { useEffect } from 'react';
import { QCJobRunStatus } from '@/qc/records/QCJobRun';
import { jobRunHasAnyScan } from '@/qc/sharing/unfinishedRuns';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';

/** What is known of the run by then counts, not what the page has read so far. */
async function discardIfEmpty(jobUUID: string, jobRunUUID: string): Promise<void> {
  const { qcStore } = QCData;
  const runs = await qcStore.fetchJobRuns({ jobUUID });
  const run = runs.find(({ uuid }) => uuid === jobRunUUID);
  if (!run?.isOwnedByCurrentUser || run.status === QCJobRunStatus.Complete) return;
  const outlines = await qcStore.fetchRunStepOutlines({ jobUUID });
  const runSteps = outlines.filter((outline) => outline.jobRunUUID === jobRunUUID);
  if (runSteps.length > 0 && !jobRunHasAnyScan(runSteps)) await qcStore.discardJobRuns([jobRunUUID]);
}

/** An own run that is left without a scan is gone. */
export function useLeavingEmptyRun(jobUUID: string, jobRunUUID: string): void {
  useEffect(
    () => () => {
      inTurn(() => discardIfEmpty(jobUUID, jobRunUUID)).catch(() => {}); // It stays in the list of open runs.
    },
    [jobUUID, jobRunUUID],
  );
}
