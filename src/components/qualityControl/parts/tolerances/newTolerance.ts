import type { Conditions } from '@/color-science/conditions';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { familySupportsGloss } from '@/qc/instruments/InstrumentFamily';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { entryUsesConditions } from '@/qc/settings/conditions';
import { standardScansHaveGloss } from '@/qc/settings/gloss';
import type { ToleranceEntry, ToleranceType } from '@/qc/settings/QCJobStepSettings';
import type { CmykSelection } from '../../cmyk/CmykProfileIntentChooser';
import { type LimitTexts, limitTexts, readLimits } from './limits';
import { type colorSpaces, defaultLimits, glossType } from './toleranceTypes';

/** A new limit, chosen step by step. Each step empties those that depend on it. */
export interface ToleranceDraft {
  category?: 'color' | 'gloss';
  stat?: ToleranceEntry['stat'];
  tab: 'deltaE' | 'components';
  space?: (typeof colorSpaces)[number];
  type?: ToleranceType;
  limits: LimitTexts;
}

const noLimits: LimitTexts = { warn: '', fail: '' };

/** A single scan has no worst one among several. */
const onlyStat = (isSingleScan: boolean) => (isSingleScan ? 'centroid' : undefined);

export const withType = (draft: ToleranceDraft, type: ToleranceType): ToleranceDraft => ({
  ...draft,
  type,
  limits: draft.stat ? limitTexts(defaultLimits(type, draft.stat)) : noLimits,
});

/** Gloss has only one type, which needs no choice. */
const withOnlyType = (draft: ToleranceDraft): ToleranceDraft =>
  draft.category === 'gloss' && draft.stat ? withType(draft, glossType) : draft;

export const withCategory = (category: ToleranceDraft['category'], isSingleScan: boolean): ToleranceDraft =>
  withOnlyType({ category, stat: onlyStat(isSingleScan), tab: 'deltaE', limits: noLimits });

export const withStat = (draft: ToleranceDraft, stat: ToleranceEntry['stat']): ToleranceDraft =>
  withOnlyType({ ...draft, stat, type: undefined });

/** Only for what its standard, or else the job's instrument, has measured. */
export const offersGloss = (part: QCJobStep, family?: InstrumentFamily): boolean =>
  part.hasColorStandardDefinition
    ? standardScansHaveGloss(part) && (!family || familySupportsGloss(family))
    : familySupportsGloss(family);

interface Chosen {
  /** Nothing when those of the part hold. */
  conditions?: Conditions;
  printing?: CmykSelection;
}

/** The entry to store; nothing as long as something is missing or wrong. */
export function toEntry(
  { stat, type, limits: texts }: ToleranceDraft,
  { conditions, printing }: Chosen,
): ToleranceEntry | undefined {
  const limits = readLimits(texts);
  if (!stat || !type || !limits || (type.kind === 'cmyk' && !printing)) return undefined;
  return {
    id: CreateUUID(),
    stat,
    ...type,
    ...limits,
    ...(entryUsesConditions(type) && conditions),
    ...(type.kind === 'cmyk' && printing),
  };
}
