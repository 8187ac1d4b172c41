import { useRef } from 'react';
import { completedRuns } from '@/qc/analysis/completedRuns';
import type { MeasuredRun } from '@/qc/exports/MeasuredRun';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import { jobStepsWithStandards } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { useQCData } from '../../useQCData';

interface RunDetail extends MeasuredRun {
  /** The finished ones, oldest first. */
  runs: readonly QCJobRun[];
}

/** One finished run of a job, and the others to choose from. Only one at a time fits into a phone's memory. */
export function useRunDetail(jobUUID: string, firstRunUUID: string) {
  const chosen = useRef(firstRunUUID);

  async function read(): Promise<RunDetail | undefined> {
    const { qcStore } = QCData;
    const [job, jobRuns, parts] = await Promise.all([
      qcStore.fetchJob(jobUUID),
      qcStore.fetchJobRuns({ jobUUID }),
      qcStore.fetchJobSteps({ jobUUID }),
    ]);
    const runs = completedRuns(jobRuns);
    const run = runs.find(({ uuid }) => uuid === chosen.current) ?? runs[0];
    if (!job || !run) return undefined;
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
