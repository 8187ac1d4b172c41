import type { DeltaFormula } from '@/color-science/ColorDelta';

interface EntryBase {
  /** Unique within the part. */
  id?: string;
  /** Whether the limit is for the average of the sample scans or for the worst of them. */
  stat: 'centroid' | 'max';
  warn: number;
  fail: number;
  /** Conditions of the entry; without them those of the part hold. */
  illuminant?: string;
  observer?: string;
}

/** What can be judged. */
export type ToleranceType =
  | { kind: 'deltaE'; metric: DeltaFormula }
  | { kind: 'component'; channel: 'L' | 'a' | 'b' | 'C' | 'H'; space?: 'lab' | 'oklab' }
  | { kind: 'cmyk'; channel: 'C' | 'M' | 'Y' | 'K' | 'dE'; profileId?: string; intent?: string }
  | { kind: 'gloss' };

/** One limit against which the samples of a part are judged. */
export type ToleranceEntry = EntryBase & ToleranceType;

/** How a part of a job is measured and judged. */
export interface QCJobStepSettings {
  numberOfSampleScans: number;
  illuminant?: string;
  observer?: string;
  measurementMode?: string;
  /** Whether each colour entry has conditions of its own. */
  perToleranceConditions?: boolean;
  tolerances: ToleranceEntry[];
}
