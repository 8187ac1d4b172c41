import { ciede2000 } from '@/color-science/ciede2000';
import { Lab } from '@/color-science/Lab';
import { Spectrum } from '@/color-science/Spectrum';
import { toRecord } from '@/lib/json';
import type { VerificationResult } from '../nativeModules/Colorimeter.types';
import { type Failure, failures } from './failures';
import type { Instrument } from './Instrument';
import { toCurveJSON } from './measure';
import { blueTile, whiteTile } from './surfaceSamples';

/** The colour under D50 and 2° of a reading in the form in which the app hands readings back. */
function toLab(reading: unknown): Lab {
  const { curve, start, step, adjusted_lab, adjLab } = toRecord(reading);
  return curve ? Spectrum.fromJSON({ curve, start, step }).toLab() : Lab.fromJSON(adjusted_lab ?? adjLab);
}

const isWhite = ({ L, a, b }: Lab) => L >= 85 && Math.abs(a) <= 5 && Math.abs(b) <= 5;

/** A calibration is one reading of the white reference, or three of the white, green and blue tile. */
export function findCalibrationFailure(readings: readonly unknown[]): Failure | undefined {
  const [white, green, blue] = readings.map(toLab);
  const isComplete = readings.length === 1 || readings.length === 3;
  if (!isComplete || !isWhite(white)) return failures.calibrationFailed;
  if (green && green.a >= -10) return failures.greenTileFailed;
  if (blue && blue.b >= -10) return failures.blueTileFailed;
  return undefined;
}

/** Compares the first reading with the white tile and the second with the blue one. */
export function verify({ verification }: Instrument, readings: readonly unknown[]): VerificationResult[] {
  return readings.map((scan, index) => {
    const reference = toCurveJSON(index === 0 ? whiteTile : blueTile);
    const measured = ciede2000(toLab(scan), Spectrum.fromJSON(reference).toLab());
    const de = verification === 'auto' ? measured : (verification[index] ?? measured);
    return { de, did_pass: de < 1, reference_curve: reference, scan };
  });
}
