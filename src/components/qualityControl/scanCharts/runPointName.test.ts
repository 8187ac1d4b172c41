/*
 * Checks the order of choice for a run's name: its day, else x unchanged if xIndex is given, else
 * x plus one.
 */
import { runPointName } from './runPointName';

it.each([
  ['by its day', { x: '3', run: { shortShortCompletedAt: '12/24/2026' } }, '12/24/2026'],
  ['by its number', { x: '3', xIndex: 2 }, 'run 3'],
  ['by its place where it has no number', { x: 2 }, 'run 3'],
])('names a run %s', (_, point, expected) => {
  expect(runPointName({ y: 1, ...point })).toBe(expected);
});
