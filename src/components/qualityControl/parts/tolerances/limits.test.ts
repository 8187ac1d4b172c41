/*
 * Runs typed pairs through limitState and readLimits, since a pair can be fine and still not be
 * storable, as with an empty fail.
 */
import { limitState, readLimits } from './limits';

it.each([
  ['3', '2.25', 'inverted', undefined],
  ['-1', '2', 'negative', undefined],
  ['2', '2', 'warnInactive', { warn: 2, fail: 2 }],
  ['1,5', '', 'fine', undefined],
  ['1,5', '2', 'fine', { warn: 1.5, fail: 2 }],
])('warn %s and fail %s', (warn, fail, state, stored) => {
  expect(limitState({ warn, fail })).toBe(state);
  expect(readLimits({ warn, fail })).toEqual(stored);
});
