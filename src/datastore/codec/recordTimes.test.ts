/*
 * Checks that 09.999 seconds come back as 09.000: the fraction is cut, not rounded.
 */
import { fromUnix, toUnix } from './recordTimes';

it('stores whole seconds, and nothing that is no date', () => {
  expect(fromUnix(toUnix('2024-03-05T14:07:09.999Z'))).toBe('2024-03-05T14:07:09.000Z');
  expect(() => toUnix('yesterday')).toThrow('Not a date');
});
