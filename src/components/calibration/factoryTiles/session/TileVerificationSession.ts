/*
 * Defines the document for a check of the factory tiles and the steps that take it from empty to
 * finished. createSession makes it without tiles, withFactoryTiles fills in the tiles and
 * calibration data, withScan adds one reading with its difference, and finishedSession stamps the
 * end and turns the colors into plain data. Each step returns a new object and leaves the one
 * passed in as it was, so React state can hold it. withFactoryTiles has to come before withScan,
 * since it sets data anew and a scan finds no entry in an empty list.
 */
import type { instrumentInfo } from '@/app/state/instrumentInfo';
import type { ColorReading } from '@/color/ColorReading';
import { compareLab } from '@/color/delta/compareLab';
import type { Conditions } from '@/color-science/conditions';
import { host } from '@/platform/host';
import { uuid } from '@/platform/ids/identifiers';
import type { FactoryCalibrationInfo, FactoryTile } from '../factoryRecord';
import { roundToThousandths } from './roundToThousandths';

/** A tile with the tester's scan of it. */
export interface TileCheck {
  standard: FactoryTile;
  sample?: ColorReading;
  /**
   * withScan sets it together with sample, so an entry has both or neither.
   */
  delta_e?: number;
}

/** Goes up as it stands, with its keys in this order. */
export interface TileVerificationSession {
  name: string;
  notes: string;
  created_at: string;
  session_start: string;
  /**
   * Null until finishedSession fills it in for the upload.
   */
  session_end: string | null;
  ip: string;
  isDeleted: boolean;
  appVersionCreator: string;
  _id: string;
  device_info: {
    serial: string;
    model: string;
    batch: string;
    calibration_firmware: string;
    calibrated_at: string;
  };
  data: TileCheck[];
  calibration_scheme_id: string;
  /** The upload adds it. */
  model_type?: string;
}

type Instrument = NonNullable<ReturnType<typeof instrumentInfo>>;

export function createSession(
  { name, notes }: { name: string; notes: string },
  { serial, deviceModel, batch }: Instrument,
): TileVerificationSession {
  // One instant serves both created_at and session_start, so the two are equal.
  const now = new Date().toISOString();
  return {
    name,
    notes,
    created_at: now,
    session_start: now,
    session_end: null,
    ip: '',
    isDeleted: false,
    appVersionCreator: host.appVersion,
    _id: uuid(),
    device_info: {
      serial: serial ?? '',
      model: deviceModel ?? '',
      batch: batch ?? '',
      calibration_firmware: '',
      calibrated_at: '',
    },
    data: [],
    calibration_scheme_id: 'unknown',
  };
}

export function withFactoryTiles(
  session: TileVerificationSession,
  { calibration_fw, calibration_date, calibration_scheme_id, scans }: FactoryCalibrationInfo,
): TileVerificationSession {
  // toISOString throws a RangeError on an invalid date, so such a date becomes an empty text.
  const calibrated_at = Number.isNaN(calibration_date.getTime()) ? '' : calibration_date.toISOString();
  return {
    ...session,
    device_info: { ...session.device_info, calibration_firmware: calibration_fw, calibrated_at },
    data: scans.map((standard) => ({ standard })),
    calibration_scheme_id,
  };
}

export function withScan(
  session: TileVerificationSession,
  index: number,
  sample: ColorReading,
  { illuminant, observer }: Conditions,
  formula: string,
): TileVerificationSession {
  // Builds the entry from its standard alone, so a second scan of a tile replaces the earlier
  // reading and difference.
  const check = ({ standard }: TileCheck): TileCheck => {
    // Both colors are taken under the same illuminant and observer, as Lab values from unlike
    // conditions can't be compared.
    const [sampleLab, standardLab] = [sample, standard.color].map((color) =>
      color.labColor(illuminant, observer),
    );
    return { standard, sample, delta_e: roundToThousandths(compareLab(formula, sampleLab, standardLab)) };
  };
  // An index outside the list matches no entry and leaves the data as it was.
  return { ...session, data: session.data.map((entry, at) => (at === index ? check(entry) : entry)) };
}

/** The document for the services. */
export const finishedSession = (session: TileVerificationSession) => ({
  ...session,
  session_end: new Date().toISOString(),
  data: session.data.map(({ standard, sample, delta_e }) => ({
    standard: { ...standard, color: standard.color.toAppDataJSON() },
    sample: sample?.toAppDataJSON(),
    delta_e,
  })),
});
