import { worstResult } from '../judging/classify';
import type { ToleranceEntryResult } from '../judging/evaluateTolerances';
import { partNames } from '../records/partNames';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCResultType } from '../records/QCResultType';
import { toleranceRowLabelShort, toleranceValueDigits } from '../settings/toleranceLabels';
import type { AnalysedPart, JobAnalysis } from './JobAnalysis';
import { judgedLimits, runStepsOfPart } from './toleranceCharts';

/** Every result of a job: a column for each run, a row for each limit of each part. */
export interface ToleranceMatrix {
  /** The oldest first. */
  runs: readonly QCJobRun[];
  parts: ToleranceMatrixPart[];
}

interface ToleranceMatrixPart {
  part: AnalysedPart;
  partName: string;
  /** The worst of each run. */
  results: QCResultType[];
  rows: ToleranceMatrixRow[];
}

interface ToleranceMatrixRow {
  entryId: string;
  label: string;
  digits: number;
  /** One for each run; nothing where the part had no such limit. */
  cells: (Omit<ToleranceEntryResult, 'id'> | undefined)[];
}

export function toleranceMatrix(
  runs: readonly QCJobRun[],
  { jobRunSteps, jobSteps }: Pick<JobAnalysis, 'jobRunSteps' | 'jobSteps'>,
): ToleranceMatrix {
  const names = partNames(jobSteps);
  const parts = jobSteps.map((part, index) => {
    const runStepOf = runStepsOfPart(jobRunSteps, part.uuid);
    const rows = judgedLimits(part.settings.tolerances, runStepOf).map((entry) => ({
      entryId: entry.id ?? '',
      label: toleranceRowLabelShort(entry),
      digits: toleranceValueDigits(entry),
      cells: runs.map(({ uuid }) => runStepOf.get(uuid)?.stats?.entries.find(({ id }) => id === entry.id)),
    }));
    const results = runs.map((_, column) =>
      worstResult(rows.flatMap(({ cells }) => cells[column]?.result ?? [])),
    );
    return { part, partName: names[index], results, rows };
  });
  return { runs, parts };
}
