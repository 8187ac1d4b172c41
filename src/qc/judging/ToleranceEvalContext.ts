import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { Cmyk } from '@/color-science/cmykDistance';
import type { Conditions } from '@/color-science/conditions';
import type { OkLab } from '@/color-science/oklab';

/** The standard, the average of the samples and each sample in one notation. */
export interface ComparedValues<Value> {
  standard: Value | null;
  centroid: Value | null;
  /** Empty when one of them can't be had, since the worst could be that one. */
  samples: readonly Value[];
}

/** What limits are judged by. */
export interface ToleranceEvalContext {
  /** For entries without conditions of their own. */
  defaultConditions: Conditions;
  labsFor(conditions: Conditions): ComparedValues<BatchedLabColor>;
  okLabs: ComparedValues<OkLab>;
  cmykFor(profileId: string, intent: string): ComparedValues<Cmyk>;
  /** In gloss units. */
  meanGlossDelta: number | null;
  maxGlossDelta: number | null;
}
