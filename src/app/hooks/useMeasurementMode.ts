/*
 * Reads the measurement mode as stored, not through shownMeasurementMode.
 */
import { useRootState } from './useRootState';

export const useMeasurementMode = () => useRootState(({ colorNotation }) => colorNotation.measurementMode);
