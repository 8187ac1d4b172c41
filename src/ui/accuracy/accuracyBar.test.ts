/*
 * Checks where both marker shapes stand, on a bar of four segments with 5 as the largest
 * difference unless a case says otherwise.
 */
import { circleMarker, triangleTip } from './accuracyBar';

const bar = (deltaE: number, { segments = 4, maxDeltaE = 5 } = {}) => ({ segments, deltaE, maxDeltaE });

// For 2.48 the share is 1 - 0.496 = 0.504, or 202 of 400 after rounding; that lies in the third
// segment, so x is 202 + 4 = 206.
it.each([
  ['no difference: right end', bar(0), 14.5, 397.5, 3],
  ['half the largest difference', bar(2.5), 14.5, 200, 1],
  ['beyond the largest difference: left end', bar(7), 14.5, 14.5, 0],
  ['just past a limit between segments', bar(2.48), 14.5, 206, 2],
  ['a smaller circle comes closer to the end', bar(0), 9, 403, 3],
  ['three segments', bar(0, { segments: 3 }), 14.5, 293.5, 2],
  ['another largest difference', bar(2.5, { maxDeltaE: 10 }), 14.5, 304, 2],
])('circle, %s', (_, place, radius, x, segment) =>
  expect(circleMarker(place, radius)).toEqual({ x, segment }),
);

it.each([
  ['inside the bar', 1, 328],
  ['held off the left end', 5, 20],
  ['held off the right end', 0, 396],
])('triangle, %s', (_, deltaE, x) => expect(triangleTip(bar(deltaE))).toBe(x));
