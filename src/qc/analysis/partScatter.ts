import type { ColorProvider } from '@/color/ColorProvider';
import { cachedLabColor, cachedOKLabColor } from '@/color/cachedColors';
import { standInConditions } from '@/color/delta/standInConditions';
import { isUnjudged } from '../judging/judgeRunSteps';
import type { RunStepOutline } from '../records/outlines';
import type { QCJob } from '../records/QCJob';
import type { QCJobRun } from '../records/QCJobRun';
import type { QCJobStep } from '../records/QCJobStep';
import { QCResultType } from '../records/QCResultType';
import { buildRunCentroidScatter, type ColorReader, type ScatterGroup } from './runCentroidScatter';
import { sharedBatch } from './sharedBatch';

interface PartScatterInput {
  job: QCJob;
  part: QCJobStep;
  /** The oldest first. */
  runs: readonly QCJobRun[];
  /** Of this part, by run. */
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
  const samples = runs.map(({ uuid }) => centroidOf.get(runStepOf.get(uuid)?.uuid ?? ''));
  const scans = samples.filter((sample) => sample !== undefined);
  const batch = sharedBatch({ scans, standard, jobStep: part, job });
  const compared = [standard, ...scans].flatMap((color) => (color ? { color, batch } : []));

  function resultOf({ uuid }: QCJobRun): QCResultType | undefined {
    const runStep = runStepOf.get(uuid);
    if (isJudging && runStep && isUnjudged(runStep)) return undefined;
    return runStep?.stats?.toleranceResultType ?? QCResultType.Incomplete;
  }
  const readerOf = (color: ColorProvider | undefined): ColorReader => ({
    resolveLab: (illuminant, observer) => (color ? cachedLabColor(color, illuminant, observer, batch) : null),
    resolveOKLab: () => (color ? cachedOKLabColor(color, 'TEN_DEGREE', batch) : null),
  });
  const { resolveLab: resolveStandardLab, resolveOKLab: resolveStandardOKLab } = readerOf(standard);
  return buildRunCentroidScatter({
    tolerances,
    stepIlluminant,
    stepObserver,
    comparedUnder: (wanted) => standInConditions(compared, wanted) ?? wanted,
    resolveStandardLab,
    resolveStandardOKLab,
    runs: runs.map((run, index) => ({
      runNumber: run.runNumber,
      result: resultOf(run),
      ...readerOf(samples[index]),
    })),
  });
}
