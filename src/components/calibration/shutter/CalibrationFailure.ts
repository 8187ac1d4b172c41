import { ErrorCodes } from '@/instrument/ErrorCodes';
import { errorCodeOf } from '@/instrument/errorCodeOf';
import { toNumber, toRecord } from '@/lib/json';

/** Why an instrument with a shutter could not be calibrated. */
export interface CalibrationFailure {
  errorType: 'shutter' | 'hardware';
  errorCode: string;
  /** Between the scan and the closed shutter, if the scan tells it. */
  deltaE: number | null;
}

export function toCalibrationFailure(error: unknown): CalibrationFailure {
  const errorCode = errorCodeOf(error) ?? 'unknown';
  const { scan } = toRecord(error);
  return {
    errorType: errorCode === ErrorCodes.ShutterClosedError.code ? 'shutter' : 'hardware',
    errorCode,
    deltaE: toNumber(toRecord(scan).delta_to_uncorrected_field_calibration) ?? null,
  };
}
