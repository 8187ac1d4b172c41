/*
 * Checks which firmware lets the user calibrate, and how many scans are left until the next
 * calibration.
 */
import { ColorHardwareInfo } from './ColorHardwareInfo';

const info = (changes: Partial<ColorHardwareInfo>) =>
  new ColorHardwareInfo({
    peripheral_id: 'p',
    serial: 's',
    model: '17.0',
    batch: '',
    firmware_version: '60.22',
    battery_level: 80,
    battery_voltage: 3.9,
    is_charged: false,
    is_charging: false,
    scan_count: 130,
    last_cal_scan_count: 100,
    device_info: { name: '', descr: '', version: '' },
    ...changes,
  });

it.each([
  ['4.0', '0.0', true],
  ['11.0', '60.22', false],
  ['11.0', '60.23', true],
  ['11.0', '61.00', true],
  ['11.0', '0A.9', false],
])('the user can calibrate model %s with firmware %s: %s', (model, firmware_version, expected) => {
  expect(info({ model, firmware_version }).isCalibratable).toBe(expected);
});

// With scan_count 130, a last calibration at 100 leaves 50 - 30 = 20, and one at 70 leaves 50 - 60
// = -10. A 0 gives the full interval.
it.each([
  ['16.2', 100, 20],
  ['16.2', 0, 50],
  ['16.2', 70, -10],
  ['11.0', 100, 470],
])('model %s with its last calibration at scan %s wants the next after %s', (model, last, expected) => {
  expect(info({ model, last_cal_scan_count: last }).scans_until_next_calibration).toBe(expected);
});
