import { type Conditions, parseIlluminant, parseObserver } from '@/color-science/conditions';
import type { ToleranceType } from './QCJobStepSettings';

export interface StoredConditions {
  illuminant?: string;
  observer?: string;
}

/** Whether colours are compared in OKLab, where differences are a hundredth of those in CIE Lab. */
export const isOKLab = (entry: ToleranceType): boolean =>
  (entry.kind === 'deltaE' && entry.metric === 'de_ok') ||
  (entry.kind === 'component' && entry.space === 'oklab');

/** OKLab, CMYK and gloss have conditions of their own. */
export function entryUsesConditions(entry: ToleranceType): boolean {
  switch (entry.kind) {
    case 'deltaE':
    case 'component':
      return !isOKLab(entry);
    case 'cmyk':
    case 'gloss':
      return false;
  }
}

/** What an entry leaves open is as in the settings of its part. */
export const resolveEntryConditions = (entry: StoredConditions, settings: StoredConditions): Conditions => ({
  illuminant: parseIlluminant(entry.illuminant) ?? parseIlluminant(settings.illuminant) ?? 'D65',
  observer: parseObserver(entry.observer) ?? parseObserver(settings.observer) ?? 'TEN_DEGREE',
});
