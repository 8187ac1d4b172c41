/*
 * Checks stepAt on a scale 200 long that begins at 14, half a thumb from the left: 94 gives (94 -
 * 14) / 200 * 10 = 4, and 104 gives 4.5, which rounds up to 5.
 */
import { stepAt } from './stepAt';

it.each([
  ['left of the scale', 3, 0],
  ['right of it', 228, 10],
  ['on the mark of 4', 94, 4],
  ['halfway between 4 and 5', 104, 5],
])('reads a touch %s', (_, x, step) => expect(stepAt(x, { width: 228, thumbSize: 28 }, 10)).toBe(step));
