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
 * All that two phones have scanned into a part, as it is stored. The scans of a discard take no room from those of a
 * colleague, who may have finished the run.
 */
export function joinSamples({ base, own, theirs }: Sides, room: number) {
  const isOwnFirst = areDiscardedScans(theirs) && !areDiscardedScans(own);
  const [first, second] = isOwnFirst ? [own, theirs] : [theirs, own];
  const samples = { base: base?.colorSamples, own: second.colorSamples, theirs: first.colorSamples };
  return mergeSamples(samples, room);
}

/** Gives a part the samples of two phones, with their average. A discard keeps its mark. `surplus`: see `mergeSamples`. */
export function mergeRunSteps(
  merged: QCJobRunStep,
  sides: Sides,
): { runStep: QCJobRunStep; surplus: number } {
  const discarded = [sides.theirs, sides.own].find(areDiscardedScans);
  const { surplus, ...samples } = joinSamples(sides, merged.settings.numberOfSampleScans);
  const runStep = merged.withSamples(samples);
  const isEmpty = runStep.filledSlots === 0;
  if (!discarded) return { runStep: runStep.with({ isDeleted: isEmpty ? merged.isDeleted : 0 }), surplus };
  // An undo may have taken the last scan, without which the mark would say nothing.
  const { _colorSampleJSON } = isEmpty ? discarded : runStep;
  return { runStep: runStep.with({ _colorSampleJSON, isDeleted: 1 }), surplus: 0 };
}
