import { useEffect, useState } from 'react';
import type { JobAnalysis } from '@/qc/analysis/JobAnalysis';
import { judgeNewestFirst } from '@/qc/analysis/judgeNewestFirst';
import { isUnjudged } from '@/qc/judging/judgeRunSteps';
import type { RunStepOutline } from '@/qc/records/outlines';
import { QCData } from '@/qc/store/QCData';
import { useCmykProfilesReady } from '../results/useCmykProfilesReady';

/** The job with the results that this phone has not worked out before. They follow bit by bit. */
export function useJobAnalysis(published: Omit<JobAnalysis, 'isJudging'>): JobAnalysis {
  const { job, jobRuns, jobRunSteps, jobSteps } = published;
  const readyProfiles = useCmykProfilesReady(jobSteps);
  const [newStats, setNewStats] = useState<ReadonlyMap<string, RunStepOutline['stats']>>(new Map());
  const [judgedSteps, setJudgedSteps] = useState<typeof jobRunSteps>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what lacked a profile can be judged now
  useEffect(() => {
    let isWanted = true;
    const add = (judged: readonly RunStepOutline[]) =>
      setNewStats((known) => new Map([...known, ...judged.map(({ uuid, stats }) => [uuid, stats] as const)]));
    judgeNewestFirst(QCData.qcStore, { job, jobRuns, jobRunSteps }, add, () => isWanted)
      .catch(() => {}) // What can't be read has no results.
      .finally(() => isWanted && setJudgedSteps(jobRunSteps));
    return () => {
      isWanted = false;
    };
  }, [job, jobRuns, jobRunSteps, readyProfiles]);

  const runSteps = jobRunSteps.map((runStep) =>
    isUnjudged(runStep) ? { ...runStep, stats: newStats.get(runStep.uuid) ?? runStep.stats } : runStep,
  );
  const isJudging = judgedSteps !== jobRunSteps && jobRunSteps.some(isUnjudged);
  return { ...published, jobRunSteps: runSteps, isJudging };
}
