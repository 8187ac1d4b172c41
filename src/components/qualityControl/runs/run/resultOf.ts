import type { RunStepStats } from '@/qc/judging/RunStepStats';
import { stepResultFromStats } from '@/qc/judging/summarizeRuns';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import type { QCResultType } from '@/qc/records/QCResultType';

/** Nothing for a part that the run doesn't have. */
export const resultOf = (
  runStep: QCJobRunStep | undefined,
  stats: ReadonlyMap<string, RunStepStats>,
): QCResultType | undefined =>
  runStep && stepResultFromStats(runStep.hasAllScans ? stats.get(runStep.uuid) : undefined);
