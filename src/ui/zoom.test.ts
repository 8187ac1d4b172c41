/*
 * Checks the limits of zooming and moving, with places counted from the middle of the frame.
 */
import { moveBy, unzoomed, zoomAt } from './zoom';

const frame = { width: 400, height: 800 };
const middle = { x: 0, y: 0 };

it('zooms between three quarters and four times', () => {
  expect(zoomAt(unzoomed, 100, middle, frame).scale).toBe(4);
  expect(zoomAt(unzoomed, 0.01, middle, frame).scale).toBe(0.75);
});

it('keeps what lies between the fingers in its place', () => {
  expect(zoomAt(unzoomed, 2, { x: 100, y: -50 }, frame)).toEqual({ scale: 2, x: -100, y: 50 });
});

it('moves a picture no further than to its border', () => {
  const twice = zoomAt(unzoomed, 2, middle, frame);
  // At twice the size, half of the extra 400 lies on each side, so x ends at 200.
  expect(moveBy(twice, { x: 1000, y: -30 }, frame)).toEqual({ scale: 2, x: 200, y: -30 });
  expect(moveBy(unzoomed, { x: 50, y: 50 }, frame)).toEqual(unzoomed);
  // Back at scale 1 no shift is allowed, so the remaining 100 becomes 0.
  expect(zoomAt({ scale: 2, x: 200, y: 0 }, 0.5, middle, frame)).toEqual(unzoomed);
});
