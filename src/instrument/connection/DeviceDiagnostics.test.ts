/*
 * Follows what is known of an instrument from the choice through the connection to an error. The
 * cases show when facts are merged, when they are replaced, and that a look at an error or at the
 * connected instrument doesn't mix two instruments.
 */
import { DeviceDiagnostics, diagnosticDeviceProperties } from './DeviceDiagnostics';

/**
 * The blanks and small letters matter: the serial is trimmed and put in capitals before it is
 * compared with UNKNOWN.
 */
const found = { peripheral_id: 'p1', serial: ' unknown ', deviceModel: 'zephor' };
const connected = { peripheral_id: 'p1', serial: 's1', battery_level: 0 };

it('leaves out what is not known, but not a zero', () => {
  expect(diagnosticDeviceProperties({ ...found, model: '', battery_level: 0 })).toEqual({
    devicePeripheralId: 'p1',
    deviceType: 'zephor',
    deviceBatteryPercent: '0',
  });
});

it('learns more of one instrument, and starts anew with another', () => {
  jest.useFakeTimers({ now: 0 });
  const diagnostics = new DeviceDiagnostics();
  expect(diagnostics.snapshot()).toEqual({ deviceContextSource: 'unavailable' });
  diagnostics.start(found);
  // The start time below stays at 0, as observing the same peripheral adds to the properties and
  // doesn't start them anew.
  jest.setSystemTime(1000);
  diagnostics.observe(connected, 'connected_device');
  const known = {
    devicePeripheralId: 'p1',
    deviceSerial: 's1',
    deviceType: 'zephor',
    deviceBatteryPercent: '0',
    deviceContextSource: 'connected_device',
    deviceContextStartedAt: '1970-01-01T00:00:00.000Z',
  };
  expect(diagnostics.snapshot()).toEqual(known);

  const other = { devicePeripheralId: 'p2', deviceContextSource: 'native_error' };
  // Another peripheral starts anew at one second, but in a copy, so the snapshot afterwards is
  // unchanged.
  expect(diagnostics.errorSnapshot({ peripheral_id: 'p2' })).toEqual({
    ...other,
    deviceContextStartedAt: '1970-01-01T00:00:01.000Z',
  });
  expect(diagnostics.snapshot()).toEqual(known);
});

it('adds the connected instrument only to what is told of the same one', () => {
  const diagnostics = new DeviceDiagnostics();
  diagnostics.start({ peripheral_id: 'p2' });
  expect(diagnostics.contextOf(undefined, connected)).not.toHaveProperty('deviceSerial');
  // A given instrument goes before the connected one.
  expect(diagnostics.contextOf(connected, { serial: 's2' })).toMatchObject({ deviceSerial: 's1' });
});
