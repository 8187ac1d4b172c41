import { store } from '@/app/state/store';
import type { QCJobStepSettings } from './QCJobStepSettings';
import { stepSettingsUnder } from './stepSettingsUnder';

/** The settings of a new part, under the conditions in which the app shows colours now. */
export function defaultStepSettings(): QCJobStepSettings {
  const { illuminantMode, stdObserverMode, measurementMode } = store.getState().colorNotation;
  return stepSettingsUnder({ illuminant: illuminantMode, observer: stdObserverMode, measurementMode });
}
