/*
 * Checks the places, the snapping and the arrows on a triangle 300 wide, whose sides are about
 * 346.41.
 */
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { notationInReach, notationTowards, placeOfNotation, triangleOfWidth } from './geometry';

/**
 * The name is blackness/chromaticness, which the expectations on the arrows rely on. Hue and RGB
 * play no part in the geometry.
 */
const notation = (whiteness: number, chromaticness: number, blackness: number): OrvikColorNotation => ({
  orvik: {
    notation: `${blackness}/${chromaticness}`,
    whiteness,
    chromaticness,
    blackness,
    hue: 100,
    R: 0,
    G: 0,
    B: 0,
  },
});
const triangle = triangleOfWidth(300);

// The triples are whiteness, chromaticness and blackness. For 30, 50, 20 the left is 0.5 * 300 =
// 150 and the top 0.5 * 173.21 + 0.2 * 346.41 = 155.88.
it.each([
  ['on its inside', [30, 50, 20], 150, 155.88],
  ['at the full colour', [0, 100, 0], 300, 173.21],
  ['on the side of the greys', [50, 0, 50], 0, 173.21],
])('places a notation %s', (_, [w, c, s], left, top) => {
  const place = placeOfNotation(triangle, notation(w, c, s));
  expect(place.left).toBeCloseTo(left, 2);
  expect(place.top).toBeCloseTo(top, 2);
});

// The far notation stands first in the list, so the near one is found by distance and not by
// position. At exactly 20 nothing is found, as the limit itself is out of reach.
it('lets the knob jump onto notations nearer than 20', () => {
  const near = notation(30, 50, 20);
  const other = notation(0, 100, 0);
  const { left, top } = placeOfNotation(triangle, near);
  const reachFrom = (distance: number) =>
    notationInReach(triangle, [other, near], { left: left - distance, top });
  expect(reachFrom(19)).toBe(near);
  expect(reachFrom(20)).toBeUndefined();
});

// The start is 20/50, and each candidate changes two of its three parts by 10, which puts one on
// each side.
it.each([
  ['ArrowRight', '10/60'],
  ['ArrowLeft', '30/40'],
  ['ArrowUp', '10/50'],
  ['ArrowDown', '30/50'],
] as const)('leads by %s to the next notation on that side', (arrow, next) => {
  const all = [notation(30, 60, 10), notation(30, 40, 30), notation(40, 50, 10), notation(20, 50, 30)];
  expect(notationTowards(triangle, all, notation(30, 50, 20), arrow)?.orvik.notation).toBe(next);
  expect(notationTowards(triangle, [], notation(30, 50, 20), arrow)).toBeUndefined();
});
