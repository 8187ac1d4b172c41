/*
 * Describes instruments as a pair of texts and numbers, which callers spread separately. One
 * function works on a record it is given, the other on the store, where a connected instrument
 * takes precedence over the last one.
 */
import { store } from '../../state/store';
import type { Summary, TrackedInstrument } from '../trackedRecords';

/**
 * The names shift here: the record's deviceModel is sent as deviceType, and its model as
 * deviceModel. Without an instrument both halves are empty, so they can be spread without a check.
 */
export const colorimeterSummary = (instrument?: TrackedInstrument | null): Summary =>
  instrument
    ? [
        {
          deviceType: instrument.deviceModel,
          deviceModel: instrument.model,
          deviceSerial: instrument.serial,
        },
        { deviceBatteryVolts: instrument.battery_voltage },
      ]
    : [{}, {}];

/** The connected instrument, else what is known of the last one. */
export async function deviceInfoSummary(): Promise<Summary> {
  const { connectedDeviceInfo: connected, lastConnectedDevice: last } = store.getState().device;
  if (connected) {
    return [
      {
        deviceModel: connected.model.name,
        deviceModelVersion: connected.model.version,
        deviceSerial: connected.serial,
        deviceFirmwareShort: connected.firmware_short,
        deviceFirmwareLong: connected.firmware_long,
        ...(connected.batch && { deviceBatch: connected.batch }),
      },
      {
        deviceBatteryPercent: connected.battery_percent,
        deviceBatteryVolts: connected.battery_volts,
        deviceScanCount: connected.scan_count,
        deviceScansUntilCalibration: connected.scans_until_next_calibration,
      },
    ];
  }
  if (!last) return [{}, {}];
  const { fw_version, battery_voltage, scan_count } = last;
  // Unknown texts are sent empty, but unknown numbers are left out. Comparing with undefined keeps
  // a real scan count of 0.
  return [
    {
      deviceModel: last.deviceModel ?? '',
      deviceModelVersion: last.model ?? '',
      deviceSerial: last.serial ?? '',
      ...(fw_version && { deviceFirmwareVersion: fw_version }),
    },
    {
      ...(battery_voltage !== undefined && { deviceBatteryVolts: battery_voltage }),
      ...(scan_count !== undefined && { deviceScanCount: scan_count }),
    },
  ];
}
