/*
 * Checks the choice around the limit: the two greys have luminances of about 0.34 and 0.37.
 */
import { contrastColor } from './contrastColor';

it.each([
  ['#ffffff', 'dark'],
  ['#9e9e9e', 'light'],
  ['#a4a4a4', 'dark'],
  ['#0000ff', 'light'],
  ['#ffff00', 'dark'],
])('puts on %s the %s colour', (background, expected) => {
  expect(contrastColor(background, 'dark', 'light', 0.35)).toBe(expected);
});
