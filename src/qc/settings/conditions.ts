import type { QCJobStepSettings, ToleranceEntry } from './QCJobStepSettings';

/** OKLab, CMYK and gloss have conditions of their own. */
export const entryUsesConditions = (entry: ToleranceEntry): boolean =>
  (entry.kind === 'deltaE' && entry.metric !== 'de_ok') ||
  (entry.kind === 'component' && entry.space !== 'oklab');

export const resolveEntryConditions = (
  entry: ToleranceEntry,
  settings: Pick<QCJobStepSettings, 'illuminant' | 'observer'>,
) => ({
  illuminant: entry.illuminant ?? settings.illuminant,
  observer: entry.observer ?? settings.observer,
});
