import { mean } from '@/color-science/statistics';
import type { RunStepOutline } from '../records/outlines';
import { partNames } from '../records/partNames';
import type { QCJobRun } from '../records/QCJobRun';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import type { AnalysedPart } from './JobAnalysis';
import { type LimitValue, limitValues } from './limitValues';
import { judgedLimits, runStepsOfPart } from './toleranceCharts';

/** What a limit of a part comes to over some runs. */
export interface KeyFigure {
  entry: ToleranceEntry;
  /** The average of the runs, or the worst of them. Null when none has a value. */
  value: number | null;
  /** The oldest first. */
  points: LimitValue[];
}

export interface SummaryPartSection {
  part: AnalysedPart;
  partName: string;
  figures: KeyFigure[];
}

function keyFigure(entry: ToleranceEntry, points: LimitValue[]): KeyFigure {
  const values = points.map(({ value }) => value);
  if (values.length === 0) return { entry, value: null, points };
  return { entry, value: entry.stat === 'centroid' ? mean(values) : Math.max(...values), points };
}

/** One section for each part, with one figure for each of its limits. The runs come oldest first. */
export function buildSummaryPartSections(
  runs: readonly QCJobRun[],
  runSteps: readonly RunStepOutline[],
  parts: readonly AnalysedPart[],
): SummaryPartSection[] {
  const names = partNames(parts);
  return parts.map((part, index) => {
    const runStepOf = runStepsOfPart(runSteps, part.uuid);
    return {
      part,
      partName: names[index],
      figures: judgedLimits(part.settings.tolerances, runStepOf).map((entry) =>
        keyFigure(entry, limitValues(runs, runStepOf, entry.id)),
      ),
    };
  });
}
