import { useEffect, useState } from 'react';
import { retrieveOrCalcAndStoreStats } from '@/qc/judging/judgeRunStep';
import type { RunStepStats } from '@/qc/judging/RunStepStats';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCData } from '@/qc/store/QCData';

interface JudgedRun {
  job: QCJob;
  parts: readonly { runStep?: QCJobRunStep }[];
}

/** The results of complete run steps by their uuid. They follow a moment after the scans. */
export function useRunStepStats(run: JudgedRun, readyProfiles: number): ReadonlyMap<string, RunStepStats> {
  const [stats, setStats] = useState<ReadonlyMap<string, RunStepStats>>(new Map());
  // biome-ignore lint/correctness/useExhaustiveDependencies: what lacked a profile can be judged now
  useEffect(() => {
    const results = run.parts.flatMap(({ runStep }) =>
      runStep?.hasAllScans
        ? [[runStep.uuid, retrieveOrCalcAndStoreStats(QCData.qcStore, runStep, run.job)] as const]
        : [],
    );
    setStats((shown) => {
      const isShown = results.every(([uuid, result]) => shown.get(uuid) === result);
      return isShown && results.length === shown.size ? shown : new Map(results);
    });
  }, [run, readyProfiles]);
  return stats;
}
