/*
 * Checks that the scan lands on the failure itself where that can be extended, and otherwise on a
 * new Error that repeats the message and keeps the original as its cause.
 */
import { ErrorCodes } from './ErrorCodes';
import { errorWithCalibrationScan } from './errorWithCalibrationScan';

const scan = { serial: 'a' };

it('puts the scan on the failure itself when that takes it', () => {
  const failure = { code: '9022', message: 'Blue' };
  expect(errorWithCalibrationScan(failure, scan)).toBe(failure);
  expect(failure).toEqual({ code: '9022', message: 'Blue', scan });
});

// TypeError inherits its name from the prototype, so this row fails if only own fields are copied.
it.each([
  ['a shared record', ErrorCodes.DeviceNotConnectedError, { message: 'Device not connected', code: '9900' }],
  ['a closed error', Object.freeze(new TypeError('no')), { message: 'no', name: 'TypeError' }],
  ['a text', 'x', { message: 'x' }],
  ['nothing', undefined, { message: 'undefined' }],
])('leaves %s as it is, and says the same', (_, failure, expected) => {
  const copy = errorWithCalibrationScan(failure, scan);
  expect(copy).toBeInstanceOf(Error);
  expect(copy).toMatchObject({ ...expected, cause: failure, scan });
});
