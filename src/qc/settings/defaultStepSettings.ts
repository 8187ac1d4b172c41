import { store } from '@/app/state/store';
import type { QCJobStepSettings } from './QCJobStepSettings';

/** The settings of a new part, under the conditions in which the app shows colours now. */
export function defaultStepSettings(): QCJobStepSettings {
  const { illuminantMode, stdObserverMode, measurementMode } = store.getState().colorNotation;
  const conditions = { illuminant: illuminantMode, observer: stdObserverMode };
  return {
    numberOfSampleScans: 3,
    ...conditions,
    measurementMode,
    perToleranceConditions: true,
    tolerances: [
      {
        id: 'default-de2000-centroid',
        kind: 'deltaE',
        metric: 'de_2000',
        stat: 'centroid',
        warn: 1.5,
        fail: 2.25,
        ...conditions,
      },
    ],
  };
}
