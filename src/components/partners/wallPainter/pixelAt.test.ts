/*
 * Checks pixelAt with a photo of 1200 by 800 in a frame of 400 by 800, so the unzoomed fit is 1/3
 * and points count from the centre of the frame.
 */
import { pixelAt } from './pixelAt';

const frame = { width: 400, height: 800 };
const photo = { width: 1200, height: 800 };
const unzoomed = { scale: 1, x: 0, y: 0 };

// Enlarged three times the fit is 1: the tap at 160, -90, less the shift of 10, -30, gives 150,
// -60 from the middle, hence pixel 750, 340.
it.each([
  ['the middle', { x: 0, y: 0 }, unzoomed, { x: 600, y: 400 }],
  ['the first pixel', { x: -200, y: -133.3 }, unzoomed, { x: 0, y: 0 }],
  ['the ground above the photo', { x: 0, y: -300 }, unzoomed, undefined],
  ['a border that belongs to no pixel', { x: 200, y: 0 }, unzoomed, undefined],
  ['a wall', { x: 50, y: -20 }, unzoomed, { x: 750, y: 340 }],
  ['the same wall, enlarged and moved', { x: 160, y: -90 }, { scale: 3, x: 10, y: -30 }, { x: 750, y: 340 }],
])('finds the pixel below a tap: %s', (_, point, zoom, pixel) => {
  expect(pixelAt(point, zoom, frame, photo)).toEqual(pixel);
});
