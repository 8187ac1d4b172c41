/** The samples of a part in a run, or a version of them. */
export interface Samples {
  isDeleted: number;
  filledSlots: number;
}

/** Whoever discards scans means it; whoever leaves an empty run doesn't mind. */
export const areDiscardedScans = ({ isDeleted, filledSlots }: Samples): boolean =>
  isDeleted === 1 && filledSlots > 0;

/** Whether a run is discarded. Before it is finished, its samples count too: other phones may have marked them. */
export const isDiscarded = (
  run: { isDeleted: number; wasFinished: boolean },
  samples: readonly Samples[],
): boolean => {
  if (run.wasFinished) return run.isDeleted === 1;
  const isEmpty = samples.every(({ filledSlots }) => filledSlots === 0);
  return samples.some(areDiscardedScans) || (run.isDeleted === 1 && isEmpty);
};
