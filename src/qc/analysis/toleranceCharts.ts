import { asJudged } from '../judging/asJudged';
import type { RunStepOutline } from '../records/outlines';
import type { QCJobRun } from '../records/QCJobRun';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { sortToleranceEntries } from '../settings/sortToleranceEntries';
import { toleranceRowLabel, toleranceTypeLabel, toleranceValueDigits } from '../settings/toleranceLabels';
import { limitValues } from './limitValues';

interface TrendPoint {
  /** The number of the run. */
  x: string;
  y: number;
  /** Its place in the series, from 0. */
  xIndex: number;
  run: QCJobRun;
}

/** How a part has kept one of its limits from run to run. */
export interface ToleranceChart {
  entry: ToleranceEntry;
  title: string;
  yAxisLabel: string;
  digits: number;
  warnLevel: number;
  failLevel: number;
  data: TrendPoint[];
}

/** What was measured of one part, by run. */
export const runStepsOfPart = (
  runSteps: readonly RunStepOutline[],
  partUUID: string | undefined,
): Map<string, RunStepOutline> =>
  new Map(
    runSteps.flatMap((runStep) =>
      runStep.jobStepUUID === partUUID ? [[runStep.jobRunUUID, runStep] as const] : [],
    ),
  );

/** The limits of a part in the order of all lists, each with the conditions under which it was judged last. */
export function judgedLimits(
  tolerances: readonly ToleranceEntry[],
  /** The newest run first. */
  runStepOf: ReadonlyMap<string, RunStepOutline>,
): ToleranceEntry[] {
  const results = [...runStepOf.values()].flatMap(({ stats }) => stats?.entries ?? []);
  return sortToleranceEntries(tolerances).map((entry) => asJudged(entry, results));
}

/** One for each limit of a part. A run without a value leaves no gap. */
export const toleranceCharts = (
  tolerances: readonly ToleranceEntry[],
  runs: readonly QCJobRun[],
  runStepOf: ReadonlyMap<string, RunStepOutline>,
): ToleranceChart[] =>
  judgedLimits(tolerances, runStepOf).map((entry) => ({
    entry,
    title: toleranceRowLabel(entry),
    yAxisLabel: toleranceTypeLabel(entry),
    digits: toleranceValueDigits(entry),
    warnLevel: entry.warn,
    failLevel: entry.fail,
    data: limitValues(runs, runStepOf, entry.id).map(({ run, value: y }, xIndex) => ({
      x: String(run.runNumber),
      y,
      xIndex,
      run,
    })),
  }));
