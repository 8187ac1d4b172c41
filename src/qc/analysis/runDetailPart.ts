import { asJudged } from '../judging/asJudged';
import { worstResult } from '../judging/classify';
import { evaluateToleranceEntry, type ToleranceEntryResult } from '../judging/evaluateTolerances';
import { buildPerSampleEvalContext, resolveRunStepEvalBase } from '../judging/toleranceContexts';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import type { QCJobStep } from '../records/QCJobStep';
import type { QCResultType } from '../records/QCResultType';
import { sortToleranceEntries } from '../settings/sortToleranceEntries';
import { toleranceRowLabelShort, toleranceValueDigits } from '../settings/toleranceLabels';

/** The samples of a part in a run, each judged alone. */
export interface RunDetailPart {
  /** The worst result of each scan. Empty slots are skipped. */
  scans: QCResultType[];
  rows: {
    entryId: string;
    label: string;
    digits: number;
    /** One for each scan. */
    cells: Omit<ToleranceEntryResult, 'id'>[];
  }[];
}

/** By the limits that the part has now. */
export function runDetailPart(part: QCJobStep, runStep: QCJobRunStep, job: QCJob): RunDetailPart {
  const base = resolveRunStepEvalBase(runStep);
  const contexts = runStep.colorSampleScans
    .filter((scan) => scan !== null)
    .map((scan) => buildPerSampleEvalContext(runStep, job, scan, base));
  const rows = sortToleranceEntries(part.settings.tolerances).map((entry) => {
    const cells = contexts.map((context) => evaluateToleranceEntry(entry, context));
    return {
      entryId: entry.id ?? '',
      label: toleranceRowLabelShort(asJudged(entry, cells)),
      digits: toleranceValueDigits(entry),
      cells,
    };
  });
  return {
    scans: contexts.map((_, index) => worstResult(rows.map(({ cells }) => cells[index].result))),
    rows,
  };
}
