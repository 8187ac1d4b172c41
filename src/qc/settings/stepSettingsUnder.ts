/*
 * Builds the settings of a new part, with three scans and one limit for the centroid. The
 * conditions go both to the part and to its limit, as perToleranceConditions is on.
 */
import type { QCJobStepSettings } from './QCJobStepSettings';

/** The settings that a part begins with, under the given conditions. */
export function stepSettingsUnder({
  measurementMode,
  ...conditions
}: Pick<QCJobStepSettings, 'illuminant' | 'observer' | 'measurementMode'>): QCJobStepSettings {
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
