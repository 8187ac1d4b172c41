import type { ColorReading } from '@/color/ColorReading';
import type { QCJobStepSettings, ToleranceEntry } from './QCJobStepSettings';

/** In gloss units. */
export const GLOSS_DEFAULT_WARN_MEAN_DELTA = 5;
export const GLOSS_DEFAULT_FAIL_MEAN_DELTA = 10;
export const GLOSS_DEFAULT_WARN_MAX_DELTA = 7;
export const GLOSS_DEFAULT_FAIL_MAX_DELTA = 15;

/** The limits for gloss that nobody has chosen yet. */
export const defaultGlossLimits: Record<ToleranceEntry['stat'], Pick<ToleranceEntry, 'warn' | 'fail'>> = {
  centroid: { warn: GLOSS_DEFAULT_WARN_MEAN_DELTA, fail: GLOSS_DEFAULT_FAIL_MEAN_DELTA },
  max: { warn: GLOSS_DEFAULT_WARN_MAX_DELTA, fail: GLOSS_DEFAULT_FAIL_MAX_DELTA },
};

interface StandardWithScans {
  colorStandardScans: readonly ColorReading[] | null;
}

interface JudgedStandard extends StandardWithScans {
  hasColorStandardDefinition: boolean;
  settings: QCJobStepSettings;
}

export function standardScansHaveGloss({ colorStandardScans: scans }: StandardWithScans): boolean {
  return !!scans?.length && scans.every(({ gloss }) => typeof gloss?.gloss === 'number');
}

/** Null when there is nothing to leave out. */
export function settingsWithoutGloss(settings: QCJobStepSettings): QCJobStepSettings | null {
  const tolerances = settings.tolerances.filter(({ kind }) => kind !== 'gloss');
  return tolerances.length < settings.tolerances.length ? { ...settings, tolerances } : null;
}

/** Null when gloss can be judged, or there is no standard yet. */
export const settingsWhenStandardLacksGloss = (part: JudgedStandard): QCJobStepSettings | null =>
  !part.hasColorStandardDefinition || standardScansHaveGloss(part)
    ? null
    : settingsWithoutGloss(part.settings);
