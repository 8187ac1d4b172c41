import { toText } from '@/lib/json';
import { knownSerial } from './knownSerial';

/** A connected, found or saved instrument, or the one that a failure is about. */
export interface DiagnosedDevice {
  serial?: string;
  peripheral_id?: string;
  deviceModel?: string;
  model?: string;
  firmware_version?: string;
  batch?: string;
  battery_level?: number;
  battery_voltage?: number;
  scan_count?: number;
  scans_until_next_calibration?: number;
}

type Source =
  | 'selected_device'
  | 'saved_device_attempt'
  | 'connected_device'
  | 'disconnected_device'
  | 'native_error'
  | 'unavailable';

type Properties = Record<string, string>;

/** What is known of an instrument, in the words of the analytics service. */
export function diagnosticDeviceProperties(device: DiagnosedDevice): Properties {
  const values = {
    deviceSerial: knownSerial(device.serial),
    devicePeripheralId: device.peripheral_id,
    deviceType: device.deviceModel,
    deviceModelVersion: device.model,
    deviceFirmwareVersion: device.firmware_version,
    deviceBatch: device.batch,
    deviceBatteryPercent: device.battery_level,
    deviceBatteryVolts: device.battery_voltage,
    deviceScanCount: device.scan_count,
    deviceScansUntilCalibration: device.scans_until_next_calibration,
  };
  return Object.fromEntries(
    Object.entries(values).flatMap(([name, value]) => {
      const text = toText(value);
      return text === undefined ? [] : [[name, text]];
    }),
  );
}

/** What events and error reports say of the instrument that the current attempt is about. */
export class DeviceDiagnostics {
  properties: Properties = {};

  start(device?: DiagnosedDevice, source: Source = 'selected_device'): void {
    this.properties = {
      ...(device && diagnosticDeviceProperties(device)),
      deviceContextSource: device ? source : 'unavailable',
      deviceContextStartedAt: new Date().toISOString(),
    };
  }

  /** Adds what is known by now, or starts anew when it is another instrument. */
  observe(device: DiagnosedDevice, source: Source): void {
    const seen = diagnosticDeviceProperties(device);
    const isOther = ['devicePeripheralId', 'deviceSerial'].some(
      (name) => seen[name] && this.properties[name] && seen[name] !== this.properties[name],
    );
    if (isOther) this.start(device, source);
    else this.properties = { ...this.properties, ...seen, deviceContextSource: source };
  }

  errorSnapshot(event: DiagnosedDevice): Properties {
    const atError = new DeviceDiagnostics();
    atError.properties = this.properties;
    atError.observe(event, 'native_error');
    return atError.snapshot();
  }

  snapshot(): Properties {
    return { deviceContextSource: 'unavailable', ...this.properties };
  }

  /** Tells of the given instrument, else of this attempt's, with what the connected one tells by now. */
  contextOf(device?: DiagnosedDevice | null, connected?: DiagnosedDevice | null): Properties {
    const known = device ? {} : this.snapshot();
    const live = device ?? connected;
    const isSame = !known.devicePeripheralId || known.devicePeripheralId === live?.peripheral_id;
    if (!live || !isSame) return known;
    return { ...known, ...diagnosticDeviceProperties(live), deviceContextSource: 'connected_device' };
  }
}
