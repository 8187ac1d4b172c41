/*
 * Pins down how dates are read, shifted and written, mostly with local times so that the results
 * do not hang on the time zone of the machine.
 */
import { setHost } from '@/platform/host';
import {
  addMonths,
  addYears,
  diffMinutes,
  formatDate,
  formatDateSlashTime,
  formatDateTimeFull,
  formatISO,
  formatISODateTime,
  formatTime,
} from './dates';

const moment = new Date(2024, 2, 5, 14, 7, 9, 999);
/** Node writes a narrow blank before PM. */
const plain = (text: string) => text.replace(/\s/g, ' ');

// The limit itself still counts as seconds; one more is taken as milliseconds and falls 3165 years
// earlier.
it('tells seconds from milliseconds', () => {
  expect([100_000_000_000, 100_000_000_001].map((time) => formatISO(time).slice(0, 4))).toEqual([
    '5138',
    '1973',
  ]);
});

it.each([
  [2023, 1, 31, 1, '2023-03-03'],
  [2024, 1, 31, 1, '2024-03-02'],
  [2024, 5, 15, -5, '2023-12-15'],
])('adds months to %i-%i-%i', (year, month, day, count, expected) => {
  const date = new Date(year, month - 1, day);
  expect(formatISODateTime(addMonths(date, count))).toBe(`${expected} 00:00:00`);
});

it('adds a year to a leap day, and rounds minutes up', () => {
  expect(formatISODateTime(addYears(new Date(2024, 1, 29), 1))).toBe('2025-03-01 00:00:00');
  const later = new Date(moment.getTime() + 90_000);
  // Ninety seconds are 1.5 minutes, which Math.round lifts to 2, while -1.5 goes up to -1, so
  // swapping the dates does not just flip the sign.
  expect([diffMinutes(later, moment), diffMinutes(moment, later)]).toEqual([2, -1]);
});

it("writes dates in the phone's language, whatever the region", () => {
  setHost({ lang: 'en-GB' });
  // Only `en` is kept of en-GB, hence the American order of month and day.
  expect(plain(formatDateTimeFull(moment))).toBe('Mar 5, 2024, 2:07:09 PM');
  setHost({ lang: 'de-AT,en' });
  expect([formatDate(moment), formatTime(moment)]).toEqual(['5. März 2024', '14:07']);
  expect(formatDateSlashTime(moment)).toBe('03/05/2024 2:07:09 PM');
  expect(formatISODateTime(moment)).toBe('2024-03-05 14:07:09');
});
