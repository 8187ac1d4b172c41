import type { ColorReading } from '@/color/ColorReading';
import { mean } from '@/color-science/statistics';
import { QCResultType } from '../records/QCResultType';
import { glossThresholdsFromTolerances } from '../settings/gloss';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { classify, worstResult } from './classify';

type Measured = Pick<ColorReading, 'gloss'>;

/**
 * In gloss units. Readings hold hundredths, of which one is a unit: rounded, 0.55 and 0.50 lie exactly five apart,
 * and so on a limit of five.
 */
export const glossGU = ({ gloss }: Measured): number | undefined =>
  Number.isFinite(gloss?.gloss) ? Math.round(100 * Number(gloss?.gloss)) : undefined;

/** Of those readings that have gloss. */
export function meanGlossGU(readings: readonly Measured[]): number | undefined {
  const measured = readings.flatMap((reading) => glossGU(reading) ?? []);
  return measured.length > 0 ? mean(measured) : undefined;
}

export function glossDeltaForSample(targetGU: number | null | undefined, reading: Measured): number | null {
  const measured = glossGU(reading);
  return typeof targetGU === 'number' && measured !== undefined ? Math.abs(measured - targetGU) : null;
}

export interface GlossStepOutcome {
  result: QCResultType;
  meanResult: QCResultType;
  maxResult: QCResultType;
  /** In gloss units; null when nothing could be judged. */
  meanDelta: number | null;
  maxDelta: number | null;
}

const unjudged = (result: QCResultType): GlossStepOutcome => ({
  result,
  meanResult: result,
  maxResult: result,
  meanDelta: null,
  maxDelta: null,
});

/** How far the samples' gloss strays from the standard's, on average and at worst. */
export function glossStepResult(
  targetGU: number | null | undefined,
  tolerances: readonly ToleranceEntry[],
  readings: readonly Measured[],
): GlossStepOutcome {
  const limits = glossThresholdsFromTolerances(tolerances);
  if (!limits) return unjudged(QCResultType.Pass);
  const deltas = readings.flatMap((reading) => glossDeltaForSample(targetGU, reading) ?? []);
  if (deltas.length === 0) return unjudged(QCResultType.Incomplete);

  const meanDelta = mean(deltas);
  const maxDelta = Math.max(...deltas);
  const meanResult = classify(meanDelta, limits.warnMeanDelta, limits.failMeanDelta);
  const maxResult = classify(maxDelta, limits.warnMaxDelta, limits.failMaxDelta);
  return { result: worstResult([meanResult, maxResult]), meanResult, maxResult, meanDelta, maxDelta };
}

/** Of a single scan, which is the worst of itself. */
export const sampleGlossResult = (
  targetGU: number | null | undefined,
  tolerances: readonly ToleranceEntry[],
  reading: Measured,
): QCResultType => glossStepResult(targetGU, tolerances, [reading]).maxResult;
