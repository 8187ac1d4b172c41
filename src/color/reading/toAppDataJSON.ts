/*
 * Turns a reading into a plain object for storage. Shared fields are copied first, then the main
 * colour is added as either a spectrum or adjusted Labs, and last the Lab list. A Color Zephor 1
 * gets a form of its own: just its "95" and "99" Labs, the first of them repeated as `lab`, and
 * raw values stored by name. Absent optional values leave out their keys.
 */
import type { ColorReading } from '../ColorReading';
import { isOfColorZephor1 } from './labs';

/** The form in which saved scans, palettes, quality control and the cloud keep readings. */
export function toAppDataJSON(reading: ColorReading) {
  const { raw_color, uv, wt_uv, batched_curves, batched_labs } = reading;
  const isColorZephor1 = reading.isColorZephor1();
  const labs = isColorZephor1 ? batched_labs.filter(isOfColorZephor1) : batched_labs;
  return {
    batch: reading.batch,
    model: reading.model,
    serial: reading.serial,
    extra_data: reading.extra_data,
    created_at: reading.created_at,
    raw_color,
    battery: reading.battery,
    firmware_version: reading.firmware_version,
    ann_version_name: reading.ann_version_name,
    is_charging: reading.is_charging,
    scan_count: reading.scan_count,
    gloss: reading.gloss,
    wt_gloss: reading.wt_gloss,
    is_shutter_closed: reading.is_shutter_closed,
    wt_normalized: reading.wt_normalized,
    wt_spectrum: reading.wt_spectrum,
    ...(!!uv && { uv }),
    ...(!!wt_uv && { wt_uv }),
    ...(batched_curves && {
      batched_curves: batched_curves.map((curve) => ({
        batch: curve.batch,
        curve: curve.toJSON(),
        model: curve.model,
      })),
    }),
    ...mainColorJSON(reading, isColorZephor1),
    unifiedBatchLabs: labs.map((lab) => lab.toBatchedAppDataJSON()),
    ...(isColorZephor1 && labs.length > 0 && { lab: labs[0].toPlainAppDataJSON() }),
  };
}

function mainColorJSON(reading: ColorReading, isColorZephor1: boolean) {
  const { _spectrum, adjusted_lab, adjusted_lab_10_degree, raw_color } = reading;
  // The spectrum's fields are spread last, so they win over senseValues if they share a key;
  // adjusted Labs are not written beside a spectrum.
  if (_spectrum) return { senseValues: raw_color, ..._spectrum.toJSON() };

  return {
    ...(adjusted_lab && { adjLab: adjusted_lab.toAppDataJSON() }),
    ...(adjusted_lab_10_degree && { adjLab10deg: adjusted_lab_10_degree.toAppDataJSON() }),
    senseValues: isColorZephor1 ? namedSenseValues(raw_color) : raw_color,
  };
}

function namedSenseValues([senseRed, senseGreen, senseBlue]: number[] = []) {
  // Compares with undefined so that a red value of 0 is kept. [10, 20, 30] becomes senseRed 10,
  // senseGreen 20, senseBlue 30, the names that readSenseValues looks for; an empty list gives
  // undefined.
  return senseRed === undefined ? undefined : { senseRed, senseGreen, senseBlue };
}
