import { asJudged } from '../judging/asJudged';
import { worstResult } from '../judging/classify';
import type { ToleranceEntryResult } from '../judging/evaluateTolerances';
import type { RunStepOutline } from '../records/outlines';
import { partNames } from '../records/partNames';
import { QCResultType } from '../records/QCResultType';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { sortToleranceEntries } from '../settings/sortToleranceEntries';
import type { AnalysedPart } from './JobAnalysis';

export interface JudgedLimit extends Omit<ToleranceEntryResult, 'id'> {
  id: string;
  def: ToleranceEntry;
}

/** How a part came out in a run. */
export interface PartSquare {
  uuid: string;
  partUUID: string;
  name: string;
  /** Nothing while it is still to be judged. */
  result?: QCResultType;
  isSingleScan: boolean;
  entries: JudgedLimit[];
}

/** The results of the limits that the part has now, in the order of all lists. */
function entriesOf(
  { stats, hasAllScans }: RunStepOutline,
  tolerances: readonly ToleranceEntry[],
): JudgedLimit[] {
  const missing = hasAllScans ? undefined : { value: null, result: QCResultType.Incomplete };
  return sortToleranceEntries(tolerances).flatMap((def) => {
    const { id = '' } = def;
    const measured = stats?.entries.find((entry) => entry.id === def.id) ?? missing;
    if (!measured) return [];
    const { value, result } = measured;
    return { id, def: asJudged(def, stats?.entries ?? []), value, result };
  });
}

/** One for each measured part of a run. A part that was deleted keeps the limits it had then. */
export const partSquares = (
  runSteps: readonly RunStepOutline[],
  parts: readonly AnalysedPart[],
): PartSquare[] => {
  const names = partNames(parts);
  return runSteps.map((runStep, index) => {
    const place = parts.findIndex(({ uuid }) => uuid === runStep.jobStepUUID);
    const part = place < 0 ? undefined : parts[place];
    const { tolerances } = (part ?? runStep).settings;
    const entries = entriesOf(runStep, tolerances);
    return {
      uuid: runStep.uuid,
      partUUID: runStep.jobStepUUID,
      name: names[place] ?? `Part ${index + 1}`,
      result:
        runStep.hasAllScans && !runStep.stats ? undefined : worstResult(entries.map(({ result }) => result)),
      isSingleScan: !part || part.settings.numberOfSampleScans <= 1,
      entries,
    };
  });
};

/** A run of one part with one limit has a single value, for which nothing needs to be unfolded. */
export const hasSingleValue = (
  runSteps: readonly RunStepOutline[],
  parts: readonly AnalysedPart[],
): boolean =>
  parts.length === 1 &&
  runSteps.length === 1 &&
  runSteps[0].jobStepUUID === parts[0].uuid &&
  parts[0].settings.tolerances.length === 1;
