/*
 * Checks which dot a finger finds, in a space of 10 points per unit.
 */
import { chartSpace } from './chartSpace';
import { dotAt } from './dotAt';

const space = chartSpace({
  size: { width: 100, height: 100 },
  padding: { left: 0, right: 0, top: 0, bottom: 0 },
  domain: { x: [0, 10], y: [0, 10] },
  domainPadding: 0,
});
/**
 * The first two are equal in content, so that toBe tells them apart by identity.
 */
const [below, above, far] = [
  { x: 5, y: 5 },
  { x: 5, y: 5 },
  { x: 9, y: 5 },
];

it.each([
  ['the one on top', 52, 49, above],
  ['the nearest', 75, 50, far],
  ['none out of reach', 50, 20, undefined],
])('finds %s', (_, x, y, expected) => {
  expect(dotAt({ x, y }, [below, above, far], space)).toBe(expected);
});
