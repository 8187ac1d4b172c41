import { useEffect } from 'react';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';

/** What is known of the run by then counts, not what the page has read so far. */
async function discardIfEmpty(jobUUID: string, jobRunUUID: string): Promise<void> {
  const { qcStore } = QCData;
  const ids = { jobUUID, jobRunUUID };
  const run = await qcStore.fetchJobRun(ids);
  if (!run?.isOwnedByCurrentUser || !run.isOpen || run.wasFinished) return;
  const runSteps = await qcStore.fetchRunStepOutlines(ids);
  if (runSteps.length > 0) await qcStore.discardEmptyRun(jobRunUUID);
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
