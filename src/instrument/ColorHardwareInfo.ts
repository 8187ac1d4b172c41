/*
 * Holds what an instrument last reported and derives answers about calibration and firmware from
 * it. Later reads overwrite the fields in place through updateInfo, so the object keeps its
 * identity, and the getters compute from the current values at each access.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import type { DeviceInfo } from '@/platform/nativeModules/Colorimeter.types';

/** Major and minor field, both hexadecimal. */
const firmwareFields = (version = ''): number[] =>
  version.split('.').map((field) => Number.parseInt(field, 16));

/** What an instrument tells of itself. */
export class ColorHardwareInfo implements DeviceInfo {
  battery_level = 0;
  battery_voltage = 0;
  firmware_version = '0.0';
  is_charged = false;
  is_charging = false;
  model = '';
  peripheral_id = '';
  scan_count = 0;
  last_cal_scan_count = 0;
  serial = '';
  device_info = { name: '', descr: '', version: '' };
  batch = '';

  constructor(info: DeviceInfo) {
    // The field initialisers have run by now, so a missing charge flag falls back to false here.
    this.updateInfo(info);
  }

  updateInfo(info: DeviceInfo): void {
    this.device_info = info.device_info;
    this.battery_level = info.battery_level;
    this.battery_voltage = info.battery_voltage;
    this.firmware_version = info.firmware_version;
    this.model = info.model;
    this.peripheral_id = info.peripheral_id;
    this.scan_count = info.scan_count;
    this.last_cal_scan_count = info.last_cal_scan_count;
    this.serial = info.serial;
    this.batch = info.batch;
    // The charge flags may be missing from a report; the last known value stays then, while the
    // other fields are overwritten.
    this.is_charged = info.is_charged ?? this.is_charged;
    this.is_charging = info.is_charging ?? this.is_charging;
  }

  /** Whether its firmware lets the user calibrate it. */
  get isCalibratable(): boolean {
    const [major, minor] = firmwareFields(this.firmware_version);
    return this.model.startsWith('4') || major > 0x60 || minor > 0x22;
  }

  get scans_since_calibration(): number {
    return this.scan_count - this.last_cal_scan_count;
  }

  /** Below zero when a calibration is overdue. */
  get scans_until_next_calibration(): number {
    const { isColorZephor2, isColorZephor3, isBrantix3, isColorZephor1v2 } = ModelDetector;
    const isOften = [isColorZephor2, isColorZephor3, isBrantix3, isColorZephor1v2].some((is) =>
      is(this.model),
    );
    const interval = isOften ? 50 : 500;
    // A last count of 0 is taken as no calibration yet and gives the whole interval. Otherwise 130
    // scans with the last calibration at 100 leave 500 - 30 = 470, or 20 with the short interval.
    return this.last_cal_scan_count ? interval - this.scans_since_calibration : interval;
  }

  isColorZephor2WithCurrentLeak(): boolean {
    const [major, minor] = firmwareFields(this.firmware_version);
    // Both bounds are hexadecimal: 6b.33 still matches, 6b.34 and 6c.00 do not.
    return ModelDetector.isColorZephor2(this.model) && major === 0x6b && minor <= 0x33;
  }
}
