/*
 * Checks the wording data for a sample against its standard, above all the turns of hue that cross
 * 0°.
 */
import { describeDifference } from './describeDifference';
import { Lab } from './Lab';

const lch = (L: number, c: number, h: number) => Lab.fromLCH({ L, c, h });

it('puts lightness and chroma in relation to the standard', () => {
  expect(describeDifference(lch(50, 20, 100), lch(40, 25, 100))).toMatchObject({
    lightness: { magnitude: 0.1, direction: 'darker' },
    chroma: { magnitude: expect.closeTo(0.05), direction: 'more' },
  });
});

// The name is the next one in the direction of the turn, not the closest: 330 going up has passed
// purple at 320 and leads to red at 25, although purple is only 10° away.
it.each([
  ['up to the next name', 30, 60, 30, 'yellow'],
  ['down to the next name', 80, 50, 30, 'red'],
  ['past the last name', 300, 330, 30, 'red'],
  ['up over 360°', 350, 10, 20, 'red'],
  ['down over 0°', 10, 350, 20, 'purple'],
])('names the hue that a turn %s leads to', (_, from, to, degrees, toward) => {
  expect(describeDifference(lch(50, 20, from), lch(50, 20, to)).hue).toEqual({
    magnitudeDeg: expect.closeTo(degrees),
    toward,
    hueAngle: expect.closeTo(to),
  });
});

// One chroma below 1 is enough to suppress the turn.
it('sees no turn of hue in a grey', () => {
  expect(describeDifference(lch(50, 0.9, 10), lch(50, 20, 200)).hue.magnitudeDeg).toBe(0);
});
