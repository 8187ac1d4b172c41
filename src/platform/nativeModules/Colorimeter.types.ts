import type { ColorReading } from '@/color/ColorReading';

/** The instrument module as the app sees it, whether the maker's or the simulated one. */

export interface Peripheral {
  peripheral_id: string;
  /** "UNKNOWN" on some instruments before their first pairing. */
  serial?: string;
  /** Device type, as "color_zephor_3". */
  deviceModel: string;
  /** In dBm. */
  rssi: number;
  name: string;
}

export interface DeviceInfo {
  peripheral_id: string;
  serial: string;
  /** Model id, as "16.2". */
  model: string;
  batch: string;
  /** Two hexadecimal fields, as "6B.40". */
  firmware_version: string;
  /** In percent. */
  battery_level: number;
  /** In volts. */
  battery_voltage: number;
  is_charging: boolean;
  is_charged: boolean;
  scan_count: number;
  last_cal_scan_count: number;
  device_info: { name: string; descr: string; version: string };
}

export interface CurveJSON {
  /** In nm. */
  start: number;
  step: number;
  /** Fractions; 1 = 100 %. */
  curve: readonly number[];
}

export interface LabJSON {
  L: number;
  a: number;
  b: number;
  illuminant: string;
  /** "2°" or "10°". */
  observer: string;
}

/** What an instrument's model makes of a surface. */
export interface MeasuredSurface extends Partial<CurveJSON> {
  raw_color: number[];
  batched_curves?: { batch: string; curve: CurveJSON }[];
  adjusted_lab?: LabJSON;
  adjusted_lab_10_degree?: LabJSON;
  batched_labs?: { batch: string; lab: LabJSON }[];
  /** A fraction: 0.12 = 12 GU. */
  gloss?: { gloss: number };
}

export interface ScanRecord extends MeasuredSurface {
  serial: string;
  model: string;
  batch: string;
  scan_count: number;
  is_shutter_closed?: boolean;
  /** CIEDE2000 distance of a calibration scan from the closed shutter. */
  delta_to_uncorrected_field_calibration?: number;
}

/** A reading as the module takes it back. */
type ReadingJSON = ReturnType<ColorReading['toJSON']>;

export interface VerificationResult {
  de: number;
  did_pass: boolean;
  reference_curve: CurveJSON;
  scan: unknown;
}

export interface DiscoverParams {
  /** Device types; none or an empty list finds all. */
  devices?: readonly string[];
  doubleClickOnly?: boolean;
  /** Android: waits for this one instrument and connects to it. */
  low_power_scan?: { peripheral_id: string };
  /** Android: comes back as `connection_attempt` with the events of this search. */
  attempt_token?: string;
  override_companion_device_api?: boolean;
}

/** Android tells by it which search or connection an event belongs to. */
interface OfAttempt {
  connection_attempt?: string;
}

export interface ColorimeterEvents {
  didDiscoverPeripheral: OfAttempt & { devices: Peripheral[] };
  didPeripheralConnect: OfAttempt & DeviceInfo;
  didPeripheralDisconnect: OfAttempt & { serial?: string; peripheral_id?: string };
  connectionDidChangeState: OfAttempt & { current_state: number; calibrationFetchProgress: number };
  didError: OfAttempt & {
    code: string;
    message: string;
    serial?: string;
    peripheral_id?: string;
    data?: { android_error_code?: number; cause_class?: string; cause_message?: string };
  };
  didPressButton: { serial: string };
}

export type ColorimeterEventName = keyof ColorimeterEvents;

export type ColorimeterEvent<Name extends ColorimeterEventName = ColorimeterEventName> = {
  [Key in Name]: { name: Key; payload: ColorimeterEvents[Key] };
}[Name];

/** Failures are errors with a `code` of digits, as text. Optional calls exist on one platform only. */
export interface Colorimeter {
  addListener<Name extends ColorimeterEventName>(
    name: Name,
    listener: (event: ColorimeterEvents[Name]) => void,
  ): { remove(): void };

  discoverPeripherals(params: DiscoverParams): Promise<void>;
  stopDiscovery(): Promise<void>;
  /** Drops searches, waits and pending connections, but never an established connection. */
  haltConnect(): Promise<void>;
  connectTo(peripheralId: string, direct: boolean): Promise<void>;
  connectToWithAttempt?(peripheralId: string, attemptToken: string): Promise<void>;
  /** iOS: waits for the instrument and connects to it. */
  bgConnectTo?(peripheralId: string, direct: boolean): Promise<void>;
  disconnect(): Promise<void>;
  setKeepAlive(on: boolean): Promise<void>;

  getDeviceInfo(): Promise<DeviceInfo>;
  requestColorScan(options?: { measurement_mode?: string }): Promise<ScanRecord>;
  requestCalibrationScan(): Promise<ScanRecord>;
  /** Takes readings as `ColorReading.toJSON` writes them. */
  setCalibration(readings: readonly ReadingJSON[]): Promise<void>;
  computeVerificationScans(readings: readonly ReadingJSON[]): Promise<VerificationResult[]>;
  checkIsCalibrated(): Promise<boolean>;

  enableBluetooth?(): Promise<void>;
  requestLocationON?(): Promise<boolean>;
  fetchBluetoothState?(): Promise<{ state: number }>;
}
