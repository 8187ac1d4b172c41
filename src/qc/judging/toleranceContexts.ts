/*
 * Builds the context from which tolerance entries get their values, either for the samples of a
 * run step together or for one scan. Both builders pass their average, samples and gloss
 * differences to `contextOf`. OKLab values are read at once, while Lab and CMYK values are read
 * when an entry asks for them, as they depend on its conditions or profile. The gloss target can
 * be worked out beforehand by `resolveRunStepEvalBase`, so that judging scan after scan needn't
 * average the standard's scans each time.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import { cmykPercentForLab } from '@/color/cmyk/cmykProfile';
import { standardConditions } from '@/color-science/conditions';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { resolveEntryConditions } from '../settings/conditions';
import { glossDeltaForSample, glossDeltas, meanGlossGU } from './gloss';
import { readRunStep } from './readRunStep';
import type { ComparedValues, ToleranceEvalContext } from './ToleranceEvalContext';

interface JudgedColors {
  centroid?: ColorProvider;
  samples: readonly ColorProvider[];
}

/** What the judging of each scan of a run step has in common. */
export interface RunStepEvalBase {
  glossTargetGU: number | null;
}

function contextOf(
  { centroid, samples }: JudgedColors,
  runStep: QCJobRunStep,
  job: QCJob,
  gloss: Pick<ToleranceEvalContext, 'meanGlossDelta' | 'maxGlossDelta'>,
): ToleranceEvalContext {
  const { standard, settings } = runStep;
  const { okLabOf } = readRunStep(runStep, job);

  /** A standard without samples is left out. One sample without a value leaves none, as it could be the worst. */
  function readAll<Value>(read: (color: ColorProvider) => Value | null | undefined): ComparedValues<Value> {
    // `flatMap` drops samples without a value. It would also unpack a value that is itself an
    // array, so `read` must return objects.
    const values = samples.flatMap((sample) => read(sample) ?? []);
    return {
      standard: (standard && centroid && read(standard)) || null,
      centroid: (standard && centroid && read(centroid)) || null,
      samples: values.length === samples.length ? values : [],
    };
  }

  return {
    labsFor(asked) {
      const shared = readRunStep(runStep, job, resolveEntryConditions(asked, settings));
      const { illuminant, observer, standIn } = shared;
      // Reports the conditions that the batch was read under, which need not be those asked for.
      // `standIn` travels on into the result of the entry.
      return { conditions: { illuminant, observer }, standIn, ...readAll(shared.labOf) };
    },
    okLabs: readAll(okLabOf),
    cmykFor(profileId, intent) {
      // CMYK values derive from Lab under the standard conditions, whatever the settings of the
      // run step say.
      const shared = readRunStep(runStep, job, standardConditions);
      return readAll((color) => {
        const lab = shared.labOf(color);
        // A colour without Lab passes its missing value on, and `readAll` treats it as unread.
        return lab && cmykPercentForLab(profileId, intent, lab);
      });
    },
    ...gloss,
  };
}

const glossTargetOf = ({ colorStandardScans }: QCJobRunStep): number | null =>
  meanGlossGU(colorStandardScans ?? []) ?? null;

export const resolveRunStepEvalBase = (runStep: QCJobRunStep): RunStepEvalBase => ({
  glossTargetGU: glossTargetOf(runStep),
});

/** Judges the samples of a part together. */
export function buildToleranceEvalContext(runStep: QCJobRunStep, job: QCJob): ToleranceEvalContext {
  // Scans still to be made are left out, so a part that is half measured is judged by the samples
  // it has.
  const samples = runStep.colorSampleScans.filter((scan) => scan !== null);
  const centroid = runStep.sampleWrapper?.selectedColor();
  return contextOf({ centroid, samples }, runStep, job, glossDeltas(glossTargetOf(runStep), samples));
}

/** Judges one scan alone: it is the average and the worst at once. */
export function buildPerSampleEvalContext(
  runStep: QCJobRunStep,
  job: QCJob,
  scan: ColorReading,
  { glossTargetGU }: RunStepEvalBase,
): ToleranceEvalContext {
  const delta = glossDeltaForSample(glossTargetGU, scan);
  const gloss = { meanGlossDelta: delta, maxGlossDelta: delta };
  return contextOf({ centroid: scan, samples: [scan] }, runStep, job, gloss);
}
