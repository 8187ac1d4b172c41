import type { ColorReading } from '@/color/ColorReading';
import { cachedLabColor, cachedOKLabColor } from '@/color/cachedColors';
import { cmykPercentForLab } from '@/color/cmyk/cmykProfile';
import { type ReadColor, standInConditions } from '@/color/delta/standInConditions';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { resolveEntryConditions } from '../settings/conditions';
import { averageBatch, sampleBatch } from './comparedBatches';
import { glossDeltaForSample, glossDeltas, meanGlossGU } from './gloss';
import type { ComparedValues, ToleranceEvalContext } from './ToleranceEvalContext';

interface ComparedColors {
  standard?: ReadColor;
  centroid?: ReadColor;
  samples: readonly ReadColor[];
}

/** What the judging of each scan of a run step has in common. */
export interface RunStepEvalBase {
  standardBatch?: string;
  glossTargetGU: number | null;
}

/**
 * Reads all colours in one notation. A standard and an average that have no counterpart are left out. One sample without
 * a value leaves none, as it could be the worst.
 */
function readAll<Value>(
  { standard, centroid, samples }: ComparedColors,
  read: (color: ReadColor) => Value | null | undefined,
): ComparedValues<Value> {
  const values = samples.flatMap((sample) => read(sample) ?? []);
  const isPair = standard !== undefined && centroid !== undefined;
  return {
    standard: (isPair && read(standard)) || null,
    centroid: (isPair && read(centroid)) || null,
    samples: values.length === samples.length ? values : [],
  };
}

function contextOf(
  colors: ComparedColors,
  runStep: QCJobRunStep,
  gloss: Pick<ToleranceEvalContext, 'meanGlossDelta' | 'maxGlossDelta'>,
): ToleranceEvalContext {
  const { standard, centroid, samples } = colors;
  const all = [standard, centroid, ...samples].filter((color) => color !== undefined);
  return {
    labsFor(asked) {
      const wanted = resolveEntryConditions(asked, runStep.settings);
      const standIn = standInConditions(all, wanted);
      const conditions = standIn ?? wanted;
      const labOf = ({ color, batch }: ReadColor) =>
        cachedLabColor(color, conditions.illuminant, conditions.observer, batch);
      return { conditions, standIn, ...readAll(colors, labOf) };
    },
    okLabs: readAll(colors, ({ color, batch }) => cachedOKLabColor(color, 'TEN_DEGREE', batch)),
    cmykFor: (profileId, intent) =>
      readAll(colors, ({ color, batch }) =>
        cmykPercentForLab(profileId, intent, cachedLabColor(color, 'D50', 'TWO_DEGREE', batch)),
      ),
    ...gloss,
  };
}

const glossTargetOf = ({ colorStandardScans }: QCJobRunStep): number | null =>
  meanGlossGU(colorStandardScans ?? []) ?? null;

export const resolveRunStepEvalBase = (runStep: QCJobRunStep, job: QCJob): RunStepEvalBase => ({
  standardBatch: averageBatch(runStep, job),
  glossTargetGU: glossTargetOf(runStep),
});

/** Judges the samples of a part together. */
export function buildToleranceEvalContext(runStep: QCJobRunStep, job: QCJob): ToleranceEvalContext {
  const scans = runStep.colorSampleScans.filter((scan) => scan !== null);
  const standard = runStep.standard;
  const centroid = runStep.sampleWrapper?.selectedColor();
  const batch = averageBatch(runStep, job);
  const samples = scans.map((color) => ({ color, batch: sampleBatch(color, runStep, job) }));
  return contextOf(
    {
      standard: standard && { color: standard, batch },
      centroid: centroid && { color: centroid, batch },
      samples,
    },
    runStep,
    glossDeltas(glossTargetOf(runStep), scans),
  );
}

/** Judges one scan alone: it is the average and the worst at once. */
export function buildPerSampleEvalContext(
  runStep: QCJobRunStep,
  job: QCJob,
  scan: ColorReading,
  { standardBatch, glossTargetGU }: RunStepEvalBase,
): ToleranceEvalContext {
  const { standard } = runStep;
  const sample = { color: scan, batch: sampleBatch(scan, runStep, job) };
  const delta = glossDeltaForSample(glossTargetGU, scan);
  return contextOf(
    {
      standard: standard && { color: standard, batch: standardBatch },
      centroid: sample,
      samples: [sample],
    },
    runStep,
    { meanGlossDelta: delta, maxGlossDelta: delta },
  );
}
