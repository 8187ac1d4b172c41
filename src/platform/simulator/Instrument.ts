import { instrumentModels } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';
import type { DeviceInfo, Peripheral } from '../nativeModules/Colorimeter.types';
import { batchesOfModel } from './measure';
import type { SurfaceInput } from './surface';

/** Everything a simulated instrument keeps, also over a restart of the app. */
export interface Instrument {
  readonly serial: string;
  readonly model: string;
  readonly peripheral_id: string;
  batch: string;
  firmware: string;
  near: boolean;
  awake: boolean;
  /** In dBm. */
  rssi: number;
  battery: { percent: number; volts: number; charging: boolean };
  /** Position of the shutter or cap; "auto" follows the app's instructions. */
  shutter: 'auto' | 'open' | 'closed';
  /** What it lies on: one surface for each colour scan, and the last one stays. */
  surfaces: SurfaceInput[];
  /** A fraction: 0.12 = 12 GU. */
  gloss: number;
  /** Largest random error of each value of a curve. */
  noise: number;
  /** Batches that its scans answer for. */
  batches: string[];
  keepAlive: boolean;
  calibrated: boolean;
  scan_count: number;
  /** 0 means "never calibrated" to the app. */
  last_cal_scan_count: number;
  /** In milliseconds since 1970; 0 before the first time. */
  connectedAt: number;
  /** The phone has its alignment data since the first pairing. */
  hasAlignmentData: boolean;
  /** What calibration scans tell of their distance from the closed shutter; "none" leaves it out. */
  calibrationDelta: 'auto' | 'none' | number;
  /** Colour differences that the verification finds, one for each tile. */
  verification: 'auto' | number[];
  /** How long scans take. */
  ms: { scan: number; calibration: number };
  /** Searches name no serial, as with some instruments before their first pairing. */
  unknownSerial: boolean;
}

const changeable = [
  'batch',
  'firmware',
  'near',
  'awake',
  'rssi',
  'battery',
  'shutter',
  'gloss',
  'noise',
  'batches',
  'calibrated',
  'scan_count',
  'last_cal_scan_count',
  'calibrationDelta',
  'verification',
  'ms',
  'unknownSerial',
] as const;

/** What the bench may change; a battery or times may be given in part. */
export type InstrumentChanges = Partial<
  Omit<Pick<Instrument, (typeof changeable)[number]>, 'battery' | 'ms'> & {
    battery: Partial<Instrument['battery']>;
    ms: Partial<Instrument['ms']>;
  }
>;

/** Instruments with a shutter want a new calibration after this many. */
const scansPerCalibration = 50;

export function newInstrument(model: string, serial: string): Instrument {
  const catalogued = instrumentModels.find(({ id }) => id === model);
  if (!catalogued) throw new Error(`There is no instrument model "${model}"`);
  return {
    serial,
    model,
    peripheral_id: `peripheral-${serial}`,
    batch: catalogued.batch,
    firmware: '6B.40',
    near: true,
    awake: true,
    rssi: -60,
    battery: { percent: 80, volts: 3.951, charging: false },
    shutter: 'auto',
    surfaces: ['yellow'],
    gloss: 0.12,
    noise: 0,
    batches: batchesOfModel(catalogued),
    keepAlive: false,
    calibrated: !ModelDetector.requiresCalibrationAtConnection(model),
    scan_count: 1200,
    last_cal_scan_count: 1190,
    connectedAt: 0,
    hasAlignmentData: false,
    calibrationDelta: 'auto',
    verification: 'auto',
    ms: { scan: 4000, calibration: 2500 },
    unknownSerial: false,
  };
}

export function changeInstrument(instrument: Instrument, changes: InstrumentChanges): Instrument {
  const unknown = Object.keys(changes).find((key) => !changeable.some((known) => known === key));
  if (unknown) throw new Error(`"${unknown}" can't be set; these can: ${changeable.join(', ')}`);
  return {
    ...instrument,
    ...changes,
    battery: { ...instrument.battery, ...changes.battery },
    ms: { ...instrument.ms, ...changes.ms },
  };
}

/** Scans go on without a valid calibration, if there was one since the connection. */
export const isCalibrationValid = (instrument: Instrument): boolean =>
  instrument.calibrated &&
  !(
    ModelDetector.hasShutter(instrument.model) &&
    instrument.scan_count - instrument.last_cal_scan_count > scansPerCalibration
  );

export const toDeviceInfo = (instrument: Instrument): DeviceInfo => ({
  peripheral_id: instrument.peripheral_id,
  serial: instrument.serial,
  model: instrument.model,
  batch: instrument.batch,
  firmware_version: instrument.firmware,
  battery_level: instrument.battery.percent,
  battery_voltage: instrument.battery.volts,
  is_charging: instrument.battery.charging,
  is_charged: instrument.battery.percent >= 100,
  scan_count: instrument.scan_count,
  last_cal_scan_count: instrument.last_cal_scan_count,
  device_info: { name: '', descr: '', version: '' },
});

export const toPeripheral = (instrument: Instrument): Peripheral => ({
  peripheral_id: instrument.peripheral_id,
  serial: instrument.unknownSerial ? 'UNKNOWN' : instrument.serial,
  deviceModel: ModelDetector.deviceType(instrument.model) ?? instrument.model,
  rssi: instrument.rssi,
  name: ModelDetector.modelName(instrument.model),
});
