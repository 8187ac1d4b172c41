/*
 * Checks how an event gets its readable name from its type and properties, and which properties
 * change on the way.
 */
import { analyticsEvent } from './analyticsEvent';
import { EventType } from './eventTypes';

// An empty buttonID counts as none, which leaves the bare type without the emoji. MDMDetected
// ignores a buttonID altogether.
it.each([
  [EventType.AccountEvent, { accountEventType: 'TermsAccepted' }, 'Account - TermsAccepted'],
  [EventType.ProductSearchCompleted, { searchType: 'Scan' }, 'ProductSearchCompleted - Scan'],
  [EventType.ButtonPress, { buttonID: 'Account-Logout' }, '👆 ButtonPress - Account-Logout'],
  [EventType.ButtonPress, { buttonID: '' }, 'ButtonPress'],
  [EventType.MDMDetected, { buttonID: 'x' }, 'MDMDetected'],
  [
    EventType.ConnectionEvent,
    { connectionEventType: 'DeviceReady', connectionManagerState: 'DEVICE_READY' },
    'Connection - DeviceReady (DEVICE_READY)',
  ],
])('names %s with %j "%s"', (type, properties, expected) => {
  expect(analyticsEvent(type, properties).name).toBe(expected);
});

// Empty text stays empty instead of becoming 0, and the serial stays text, or "0042" would lose
// its zeros.
it('sends battery and counters as numbers, as far as they are', () => {
  const { properties } = analyticsEvent(EventType.ScanError, {
    deviceBatteryPercent: '87',
    deviceBatteryVolts: '',
    deviceScanCount: 'unknown',
    deviceSerial: '0042',
  });
  expect(properties).toEqual({
    deviceBatteryPercent: 87,
    deviceBatteryVolts: '',
    deviceScanCount: 'unknown',
    deviceSerial: '0042',
    $process_person_profile: false,
  });
});
