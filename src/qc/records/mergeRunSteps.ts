import { areDiscardedScans } from './isDiscarded';
import { mergeSamples } from './mergeSamples';
import type { QCJobRunStep } from './QCJobRunStep';

interface Sides {
  /** What both last had. */
  base?: QCJobRunStep;
  own: QCJobRunStep;
  theirs: QCJobRunStep;
}

/**
 * Gives the samples of a part the scans of two phones. A discard keeps its mark, but its scans take no room from those of a
 * colleague, who may have finished the run. `surplus`: how many of the own had none.
 */
export function mergeRunSteps(
  merged: QCJobRunStep,
  { base, own, theirs }: Sides,
): { runStep: QCJobRunStep; surplus: number } {
  const discarded = [theirs, own].find(areDiscardedScans);
  const isOwnFirst = discarded === theirs && !areDiscardedScans(own);
  const [first, second] = isOwnFirst ? [own, theirs] : [theirs, own];
  const { surplus, ...samples } = mergeSamples(
    { base: base?.colorSamples, own: second.colorSamples, theirs: first.colorSamples },
    merged.settings.numberOfSampleScans,
  );
  const runStep = merged.withSamples(samples);
  const isEmpty = runStep.filledSlots === 0;
  if (!discarded) return { runStep: runStep.with({ isDeleted: isEmpty ? merged.isDeleted : 0 }), surplus };
  // An undo may have taken the last scan, without which the mark would say nothing.
  const { _colorSampleJSON } = isEmpty ? discarded : runStep;
  return { runStep: runStep.with({ _colorSampleJSON, isDeleted: 1 }), surplus: 0 };
}
