import { useRef } from 'react';
import { completedRuns } from '@/qc/analysis/completedRuns';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { jobStepsWithStandards } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { useLeavingDiscardedRun } from '../../runs/useLeavingDiscardedRun';
import { useQCData } from '../../useQCData';

interface RunDetail extends MeasuredRun {
  /** The finished ones, oldest first. */
  runs: readonly QCJobRun[];
}

/** One finished run of a job, and the others to choose from. Only one at a time fits into a phone's memory. */
export function useRunDetail(jobUUID: string, firstRunUUID: string) {
  const chosen = useRef(firstRunUUID);
  const leave = useLeavingDiscardedRun(jobUUID);

  async function read(): Promise<RunDetail | undefined> {
    const { qcStore } = QCData;
    const [job, jobRuns, parts] = await Promise.all([
      qcStore.fetchJob(jobUUID),
      qcStore.fetchJobRuns({ jobUUID }),
      qcStore.fetchJobSteps({ jobUUID }),
    ]);
    if (!job) return undefined;
    if (await qcStore.isGone(chosen.current)) {
      leave();
      return undefined;
    }
    const runs = completedRuns(jobRuns);
    // While a colleague has undone a scan of it, it isn't among them.
    const run = jobRuns.find(({ uuid, wasFinished }) => wasFinished && uuid === chosen.current) ?? runs[0];
    if (!run) return undefined;
    const runSteps = await qcStore.fetchJobRunSteps({ jobRunUUID: run.uuid });
    return { job, run, runs: runs.reverse(), parts: jobStepsWithStandards(parts), runSteps };
  }
  const { data, reload } = useQCData(read);

  const choose = (runUUID: string) => {
    chosen.current = runUUID;
    void reload();
  };
  return { data, choose };
}
