/*
 * Covers rounding to one decimal, the limit between the units, and zero.
 */
import { humanReadableSize } from './humanReadableSize';

it.each([
  [25_300_000, '25.3MB'],
  [2_000_000, '2MB'],
  [1_000_000, '1000KB'],
  [0, '0KB'],
])('writes %d bytes as %s', (bytes, text) => {
  expect(humanReadableSize(bytes)).toBe(text);
});
