import type { ConnectedDeviceInfo } from '@/app/state/slices/device';
import type { Colorimeter } from '../Colorimeter';

/** What the pages show of the connected instrument. */
export const toConnectedDeviceInfo = (device: Colorimeter): ConnectedDeviceInfo => ({
  batch: device.batch ?? '',
  model: { version: device.model, name: device.deviceModel },
  serial: device.serial,
  battery_volts: device.battery_voltage,
  battery_percent: device.battery_level,
  firmware_short: device.firmware_version,
  firmware_long: `${device.firmware_version} (${device.device_info?.name || 'default'})`,
  scan_count: device.scan_count,
  scans_until_next_calibration: device.scans_until_next_calibration,
});
