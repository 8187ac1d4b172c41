import { useRef, useState } from 'react';
import { keepRecords } from '@/qc/records/keepRecords';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRun } from '@/qc/records/QCJobRun';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { jobStepsWithStandards, type QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';
import { useQCData } from '../../useQCData';
import { useLeavingDiscardedRun } from '../useLeavingDiscardedRun';

/** A part with what the run has of it: nothing until a colleague's run has come down whole. */
export interface MeasuredPart {
  part: QCJobStep;
  runStep?: QCJobRunStep;
}

/** Whether the run has all samples of the part. */
export const isMeasured = ({ runStep }: MeasuredPart): boolean => runStep?.hasAllScans ?? false;

export interface RunData {
  job: QCJob;
  run: QCJobRun;
  parts: readonly MeasuredPart[];
}

interface RunIds {
  jobUUID: string;
  jobRunUUID: string;
}

/** The run of the page, also after a download has brought a colleague's scans. */
export function useRun({ jobUUID, jobRunUUID }: RunIds) {
  const leave = useLeavingDiscardedRun(jobUUID);
  /** By part, as last read: a discarded run loses its samples first, and may still come back. */
  const runStepOf = useRef(new Map<string, QCJobRunStep>());
  /** Parts may have got their standards after the run was made. */
  const hasCompletedRun = useRef(false);
  const [keep] = useState(() => ({
    jobs: keepRecords<QCJob>(),
    parts: keepRecords<QCJobStep>(),
    runSteps: keepRecords<QCJobRunStep>(),
  }));

  async function read(): Promise<RunData | undefined> {
    const { qcStore } = QCData;
    const [foundJob, run, allParts, runSteps] = await Promise.all([
      qcStore.fetchJob(jobUUID),
      qcStore.fetchJobRun({ jobUUID, jobRunUUID }),
      qcStore.fetchJobSteps({ jobUUID }),
      qcStore.fetchJobRunSteps({ jobRunUUID }),
    ]);
    const [job] = keep.jobs(foundJob ? [foundJob] : []);
    if (job && (await qcStore.isGone(jobRunUUID))) leave();
    if (!job || !run) return undefined;
    const parts = jobStepsWithStandards(keep.parts(allParts));
    const known = runStepOf.current;
    for (const runStep of keep.runSteps(runSteps)) known.set(runStep.jobStepUUID, runStep);

    if (run.isOwnedByCurrentUser && run.isOpen && !hasCompletedRun.current) {
      hasCompletedRun.current = true;
      for (const jobStep of parts.filter(({ uuid }) => !known.has(uuid))) {
        const runStep = await qcStore.createNewQCJobRunStep({ jobRun: run, jobStep });
        if (runStep) known.set(jobStep.uuid, runStep);
      }
    }
    const measuredParts = parts.map((part) => ({ part, runStep: known.get(part.uuid) }));
    return { job, run, parts: measuredParts };
  }
  return useQCData(() => inTurn(read));
}
