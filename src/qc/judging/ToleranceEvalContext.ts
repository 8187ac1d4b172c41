import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { Cmyk } from '@/color-science/cmykDistance';
import type { Conditions } from '@/color-science/conditions';
import type { OkLab } from '@/color-science/oklab';
import type { StoredConditions } from '../settings/conditions';

/** The standard, the average of the samples and each sample in one notation. */
export interface ComparedValues<Value> {
  standard: Value | null;
  centroid: Value | null;
  /** Empty when one of them can't be had, since the worst could be that one. */
  samples: readonly Value[];
}

export interface ComparedLabs extends ComparedValues<BatchedLabColor> {
  conditions: Conditions;
  /** These `conditions` again, when others were asked for under which one of the colours isn't known. */
  standIn?: Conditions;
}

/** What limits are judged by. */
export interface ToleranceEvalContext {
  /** What is left open is as in the settings of the part. */
  labsFor(asked: StoredConditions): ComparedLabs;
  okLabs: ComparedValues<OkLab>;
  cmykFor(profileId: string, intent: string): ComparedValues<Cmyk>;
  /** In gloss units. */
  meanGlossDelta: number | null;
  maxGlossDelta: number | null;
}
