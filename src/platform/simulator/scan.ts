/*
 * Turns an instrument's state into the record of a colour scan or of a calibration. Both take what
 * lies before the optics from `lookAt` and pass it to `measure` by way of `toRecord`. The
 * instrument passed in is never changed: `scanColor` returns its successor beside the record, and
 * the next scan has to start from that one. Neither function asks `findScanRefusal`, so a refusal
 * has to be looked up separately.
 */
import { ciede2000 } from '@/color-science/ciede2000';
import { ModelDetector } from '@/color-science/ModelDetector';
import { Spectrum } from '@/color-science/Spectrum';
import type { ScanRecord } from '../nativeModules/Colorimeter.types';
import { type Failure, failures } from './failures';
import type { Instrument } from './Instrument';
import { measure, toCurveJSON } from './measure';
import { readSurface, type Surface } from './surface';
import { wavelengths, whiteTile } from './surfaceSamples';

const closedShutterDelta = 0.3;

const toLab = (curve: readonly number[]) => Spectrum.fromJSON(toCurveJSON(curve)).toLab();

/** What lies before the optics: the instrument's own white reference, or the surface under it. */
function lookAt(instrument: Instrument, isClosed: boolean): Surface {
  const { gloss, curveOf } = readSurface(isClosed ? { surface: whiteTile } : instrument.surfaces[0]);
  // Drawn once for each look, within ± `noise`, so all batches share the same errors and differ
  // only by their own curves.
  const errors = wavelengths.map(() => instrument.noise * (2 * Math.random() - 1));
  return {
    gloss: gloss ?? instrument.gloss,
    curveOf: (batch) => curveOf(batch).map((value, index) => value + errors[index]),
  };
}

function toRecord(instrument: Instrument, surface: Surface, batches = instrument.batches): ScanRecord {
  const { serial, model, batch, scan_count } = instrument;
  return { serial, model, batch, scan_count, ...measure({ model, batch, batches }, surface) };
}

export type ScanKind = 'scan' | 'calibration';

export function findScanRefusal(
  { model, battery, calibrated }: Instrument,
  kind: ScanKind,
  os: 'android' | 'ios',
): Failure | undefined {
  // Both conditions count: 0 percent at 0 volts is not refused as a dead battery.
  if (battery.percent <= 0 && battery.volts > 0) return failures.batteryIsDead[os];
  const mustBeCalibrated = kind === 'scan' && ModelDetector.requiresCalibrationAtConnection(model);
  return mustBeCalibrated && !calibrated ? failures.notCalibrated : undefined;
}

export interface Scan {
  instrument: Instrument;
  record: ScanRecord;
}

export function scanColor(before: Instrument, measurementMode?: string): Scan {
  const canBeClosed = ModelDetector.hasShutterOrCap(before.model);
  const isClosed = canBeClosed && before.shutter === 'closed';
  // Each scan uses up one surface, but the last one stays: [A, B] becomes [B], then remains [B].
  const [, ...nextSurfaces] = before.surfaces;
  const instrument: Instrument = {
    ...before,
    scan_count: before.scan_count + 1,
    surfaces: nextSurfaces.length > 0 ? nextSurfaces : before.surfaces,
  };
  const isPrintM1 = ModelDetector.isBrantixPrint(before.model) && measurementMode === 'm1';
  // Counts come from the new state, so a count of 4 is recorded as 5; the surface comes from
  // `before`, whose list still starts with the current one.
  const record = toRecord(instrument, lookAt(before, isClosed), isPrintM1 ? ['cz2-1'] : instrument.batches);
  return { instrument, record: canBeClosed ? { ...record, is_shutter_closed: isClosed } : record };
}

/** Users close the shutter for it when the app tells them to. */
export function scanForCalibration(instrument: Instrument): ScanRecord {
  const canBeClosed = ModelDetector.hasShutterOrCap(instrument.model);
  if (!canBeClosed) return toRecord(instrument, lookAt(instrument, false));

  // Anything but 'open' counts as closed here, whereas `scanColor` wants exactly 'closed'.
  const isClosed = instrument.shutter !== 'open';
  const surface = lookAt(instrument, isClosed);
  const record = { ...toRecord(instrument, surface), is_shutter_closed: isClosed };
  const { calibrationDelta, model, batch } = instrument;
  if (!ModelDetector.hasShutter(model) || calibrationDelta === 'none') return record;

  // An open shutter is judged by the very curve that was recorded, errors included, against the
  // ideal white tile.
  const measuredDelta = isClosed
    ? closedShutterDelta
    : ciede2000(toLab(surface.curveOf(batch)), toLab(whiteTile));
  return {
    ...record,
    delta_to_uncorrected_field_calibration: calibrationDelta === 'auto' ? measuredDelta : calibrationDelta,
  };
}
