/** The samples of a part in a run, or a version of them. */
export interface Samples {
  isDeleted: number;
  filledSlots: number;
}

/** Whoever discards scans means it, and nothing brings them back. */
export const areDiscardedScans = ({ isDeleted, filledSlots }: Samples): boolean =>
  isDeleted === 1 && filledSlots > 0;

/**
 * Whether a run is discarded, by its own mark and all its samples. One that is left empty gets that mark unasked, so any
 * scan keeps it.
 */
export const isDiscarded = (run: { isDeleted: number }, samples: readonly Samples[]): boolean =>
  samples.some(areDiscardedScans) ||
  (run.isDeleted === 1 && samples.every(({ filledSlots }) => filledSlots === 0));
