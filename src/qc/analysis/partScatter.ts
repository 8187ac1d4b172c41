/*
 * Gathers the colours and results of one part over all runs and hands them to
 * `buildRunCentroidScatter`, which makes the maps. The standard and the samples are read through
 * shared batches, one for each pair of conditions, so that both sides of a difference are seen
 * alike. Batches are made when first asked for and kept for the length of one call.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import { type SharedBatch, sharedBatch } from '@/color/delta/sharedBatch';
import { type Conditions, standardConditions } from '@/color-science/conditions';
import { wantedBatchForStep } from '../instruments/jobInstrument';
import { isUnjudged } from '../judging/judgeRunSteps';
import type { RunStepOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import { buildRunCentroidScatter, type ColorReader, type ScatterGroup } from './runCentroidScatter';

interface PartScatterInput {
  job: QCJob;
  part: QCJobStep;
  /** The oldest first. */
  runs: readonly QCJobRun[];
  /** The samples of this part, by run. */
  runStepOf: ReadonlyMap<string, RunStepOutline>;
  /** The average of the samples, by run step. */
  centroidOf: ReadonlyMap<string, ColorProvider | undefined>;
  isJudging: boolean;
}

/** The drift maps of a part. */
export function partScatter(input: PartScatterInput): ScatterGroup[] {
  const { job, part, runs, runStepOf, centroidOf, isJudging } = input;
  const { tolerances, illuminant: stepIlluminant, observer: stepObserver } = part.settings;
  const { standard } = part;
  // Keeps a place for each run, even without a colour, since `samples[index]` is matched to its
  // run further down.
  const samples = runs.map(({ uuid }) => centroidOf.get(runStepOf.get(uuid)?.uuid ?? ''));
  const colors = [standard, ...samples].filter((color) => color !== undefined);
  const batch = wantedBatchForStep(job, part);
  // The same pair is asked for by limits, standard and every run, so each batch is built once.
  const readers = new Map<string, SharedBatch>();
  function readUnder({ illuminant, observer }: Conditions): SharedBatch {
    const key = `${illuminant} ${observer}`;
    const reader = readers.get(key) ?? sharedBatch(colors, { illuminant, observer, batch });
    readers.set(key, reader);
    return reader;
  }

  function resultOf({ uuid }: QCJobRun): QCResultType | undefined {
    const runStep = runStepOf.get(uuid);
    // Without a result the run gets no point for now. `Incomplete` would draw one that changes
    // colour once the judging is done.
    if (isJudging && runStep && isUnjudged(runStep)) return undefined;
    return runStep?.stats?.toleranceResultType ?? QCResultType.Incomplete;
  }
  // A missing colour reads as null, which later leaves out the point rather than placing it at
  // zero.
  const readerOf = (color: ColorProvider | undefined): ColorReader => ({
    resolveLab: (illuminant, observer) => (color ? readUnder({ illuminant, observer }).labOf(color) : null),
    resolveOKLab: () => (color ? readUnder(standardConditions).okLabOf(color) : null),
  });
  const { resolveLab: resolveStandardLab, resolveOKLab: resolveStandardOKLab } = readerOf(standard);
  return buildRunCentroidScatter({
    tolerances,
    stepIlluminant,
    stepObserver,
    // If the batch had to fall back on other conditions, the map is grouped and labelled by those,
    // and limits wanted under different conditions may end up in one map.
    comparedUnder: (wanted) => readUnder(wanted).standIn ?? wanted,
    resolveStandardLab,
    resolveStandardOKLab,
    runs: runs.map((run, index) => ({
      runNumber: run.runNumber,
      result: resultOf(run),
      ...readerOf(samples[index]),
    })),
  });
}
