import { ColorReading } from '@/color/ColorReading';
import { isRecord, type JsonRecord, toList, toNumber, toNumbers, toRecord, toText } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { settings } from '@/platform/settings';

/** What the factory measured of one calibration tile, with all that it says of it. */
export interface TileScan extends JsonRecord {
  name: string;
  code: string;
  /** The instrument's raw values. */
  normalized: number[];
  sort_order: number;
}

/** A tile as this very instrument sees it. */
export interface FactoryTile extends TileScan {
  color: ColorReading;
}

/** What the factory kept when it calibrated an instrument. */
export interface FactoryCalibrationInfo<Tile = FactoryTile> {
  serial: string;
  /** Invalid when the factory's text is no date. */
  calibration_date: Date;
  calibration_fw: string;
  calibration_scheme_id: string;
  scans: Tile[];
}

function readTile(json: unknown): TileScan {
  const tile = toRecord(json);
  return {
    ...tile,
    name: toText(tile.name) ?? '',
    code: toText(tile.code) ?? '',
    normalized: toNumbers(tile.normalized),
    sort_order: toNumber(tile.sort_order) ?? 0,
  };
}

async function ask(serial: string): Promise<unknown> {
  const answer = await fetch(`${settings.factoryUrl}/dev/external/_qc_info`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ serials: [serial] }),
  });
  // Whatever the status, the answer says what happened.
  return answer.json();
}

export async function load(serial: string): Promise<FactoryCalibrationInfo<TileScan>> {
  const [record] = toList(await ask(serial));
  if (!isRecord(record)) throw new Error(`The factory sent no record of ${serial}`);
  return {
    serial: toText(record.serial) ?? '',
    calibration_date: new Date(toText(record.calibration_date) ?? ''),
    calibration_fw: toText(record.calibration_fw) ?? '',
    calibration_scheme_id: toText(record.calibration_scheme_id) ?? '',
    scans: toList(record.scans).map(readTile),
  };
}

/** Works the colour of each tile out of what the instrument once measured, and puts the tiles in order. */
export async function calculateLabs(
  record: FactoryCalibrationInfo<TileScan>,
): Promise<FactoryCalibrationInfo> {
  const scans = await Promise.all(
    record.scans.map(async (tile) => ({
      ...tile,
      color: await ColorReading._UNSAFE_scanFrom(record.serial, tile.normalized),
    })),
  );
  return { ...record, scans: scans.sort((a, b) => a.sort_order - b.sort_order) };
}
