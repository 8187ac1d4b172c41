/*
 * Checks the seconds of rest at the edges of the ramp, on it and above it.
 */
import { cooldownForDeficit } from './cooldownRule';

// At 200,000 the ramp adds 40 s × 0.18 = 7.2 to 5, rounded up to 13.
it.each([
  ['before the ramp', 159_999, 5],
  ['where the ramp begins', 160_000, 5],
  ['on the ramp', 200_000, 13],
  ['at its end', 301_000, 31],
  ['above it', 302_000, 1],
  ['far above it', 400_000, 15],
])('gives a Brantix its rest %s', (_, deficitMs, seconds) =>
  expect(cooldownForDeficit(deficitMs)).toBe(seconds),
);
