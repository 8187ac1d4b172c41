/*
 * The squared deviations add up to 32, and 32 / 8 = 4 has the root 2; dividing by 7 would give
 * about 2.14.
 */
import { mean, standardDeviation } from './statistics';

it('divides the deviation by the number of values', () => {
  expect(mean([2, 4, 4, 4, 5, 5, 7, 9])).toBe(5);
  expect(standardDeviation([2, 4, 4, 4, 5, 5, 7, 9])).toBe(2);
});
