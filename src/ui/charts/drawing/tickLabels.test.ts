/*
 * Checks the choice and placing of tick labels by plain numbers, without drawing.
 */
import { labelsWithRoom, spreadUpwards, ticksWithDecimals } from './tickLabels';

const numbered = (count: number, distance: number) =>
  Array.from({ length: count }, (_, index) => ({
    value: index + 1,
    text: String(index + 1),
    place: index * distance,
  }));
const shown = (...input: Parameters<typeof labelsWithRoom>) =>
  labelsWithRoom(...input).map(({ value }) => value);

// At size 12 a digit counts as 6.84 wide, so with the gap two need 10.84: 9 apart they touch, 18
// apart they don't. The lit 2 drops 1 and 3, and comes last.
it.each([
  ['all where there is room', 4, 40, undefined, [1, 2, 3, 4]],
  ['every second where they would touch', 5, 9, undefined, [1, 3, 5]],
  ['the lit one in place of its neighbours', 5, 9, 2, [5, 2]],
  ['nothing without ticks', 0, 9, undefined, []],
])('labels %s', (_, count, distance, lit, expected) => {
  expect(shown(numbered(count, distance), 12, lit)).toEqual(expected);
});

it('keeps labels of equal values apart, and others where they are', () => {
  expect(spreadUpwards([100, 100, 20], 12)).toEqual([100, 88, 20]);
});

// The sum 0.1 + 0.2 is slightly off 0.3, but within the tolerance.
it('marks no value that its label would name wrongly', () => {
  expect(ticksWithDecimals([0, 0.5, 1, 1.5], 0)).toEqual([0, 1]);
  expect(ticksWithDecimals([0.1, 0.1 + 0.2], 2)).toHaveLength(2);
});
