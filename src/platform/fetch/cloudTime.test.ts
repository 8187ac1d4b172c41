/*
 * Feeds `Date` headers to `noteCloudTime` under a fixed phone clock; the correction carries over
 * from line to line, so their order matters.
 */
import { cloudNow, noteCloudTime } from './cloudTime';

afterEach(() => jest.restoreAllMocks());

it('takes the time of the cloud from its answers, and does not jump within seconds', () => {
  const phoneTime = Date.parse('2026-01-01T12:00:00.900Z');
  jest.spyOn(Date, 'now').mockReturnValue(phoneTime);
  const after = (date: string | null) => {
    noteCloudTime(date, phoneTime);
    return cloudNow() - phoneTime;
  };
  // 4.9 seconds off is within the tolerance.
  expect(after('Thu, 01 Jan 2026 11:59:56 GMT')).toBe(0);
  expect(after('Thu, 01 Jan 2026 12:03:00 GMT')).toBe(179_100);
  // Alone it would give 177,100, too near to replace 179,100.
  expect(after('Thu, 01 Jan 2026 12:02:58 GMT')).toBe(179_100);
  for (const unreadable of [null, 'soon']) expect(after(unreadable)).toBe(179_100);
  // Somebody has set the phone's clock.
  expect(after('Thu, 01 Jan 2026 12:00:02 GMT')).toBe(0);
});
