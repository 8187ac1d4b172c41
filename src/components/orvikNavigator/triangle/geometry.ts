/*
 * Maps notations to points in an equilateral triangle and finds notations from points. A place is
 * the mean of the corners weighted by whiteness, chromaticness and blackness, and both searches
 * compare such places. Points, widths and the reach of the knob share one unit, with top growing
 * downwards.
 */
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import type { ArrowKey } from '@/ui/inputs/adjustable';

export interface Point {
  left: number;
  top: number;
}

/** Where whiteness, chromaticness and blackness are 100. */
export interface Triangle {
  white: Point;
  chromatic: Point;
  black: Point;
}

/** Equal sides; the chromatic corner points to the right. */
export const sideOfWidth = (width: number): number => width / (Math.sqrt(3) / 2);

/**
 * White lies above black on the left edge, and the chromatic corner halfway between them at the
 * full width. A width of 300 gives sides of 346.41 and a chromatic corner at top 173.21.
 */
export const triangleOfWidth = (width: number): Triangle => ({
  white: { left: 0, top: 0 },
  chromatic: { left: width, top: sideOfWidth(width) / 2 },
  black: { left: 0, top: sideOfWidth(width) },
});

export const pointBetween = (a: Point, b: Point, fraction: number): Point => ({
  left: a.left + fraction * (b.left - a.left),
  top: a.top + fraction * (b.top - a.top),
});

export const distanceBetween = (a: Point, b: Point): number => Math.hypot(a.left - b.left, a.top - b.top);

export function placeOfNotation({ white, chromatic, black }: Triangle, { orvik }: OrvikColorNotation): Point {
  const { whiteness, chromaticness, blackness } = orvik;
  // Dividing by the sum keeps the place inside the triangle even when the parts do not add up to
  // 100. A sum of 0 has no place and would give NaN, so it throws.
  const sum = whiteness + chromaticness + blackness;
  if (sum === 0) throw new Error('All three sides of triple cannot be 0');
  const mix = (side: keyof Point) =>
    (whiteness * white[side] + chromaticness * chromatic[side] + blackness * black[side]) / sum;
  return { left: mix('left'), top: mix('top') };
}

/** The knob jumps onto a notation that is nearer than this. */
const snapReach = 20;

/** The nearest notation within reach; the first of equals. */
export function notationInReach(
  triangle: Triangle,
  notations: readonly OrvikColorNotation[],
  point: Point,
): OrvikColorNotation | undefined {
  let found: { notation: OrvikColorNotation; distance: number } | undefined;
  for (const notation of notations) {
    const distance = distanceBetween(placeOfNotation(triangle, notation), point);
    // The limit shrinks with each find: after one at 12, the next has to be nearer than 12 and no
    // longer just nearer than 20. The strict comparison keeps the first of equals.
    if (distance < (found?.distance ?? snapReach)) found = { notation, distance };
  }
  return found?.notation;
}

/**
 * Unit steps on the screen, so up is a negative top.
 */
const directions: Record<ArrowKey, Point> = {
  ArrowRight: { left: 1, top: 0 },
  ArrowUp: { left: 0, top: -1 },
  ArrowLeft: { left: -1, top: 0 },
  ArrowDown: { left: 0, top: 1 },
};

/** The nearest notation within the quarter of the plane to which the arrow points. */
export function notationTowards(
  triangle: Triangle,
  notations: readonly OrvikColorNotation[],
  from: OrvikColorNotation,
  arrow: ArrowKey,
): OrvikColorNotation | undefined {
  const start = placeOfNotation(triangle, from);
  const { left, top } = directions[arrow];
  const within = notations.filter((notation) => {
    const place = placeOfNotation(triangle, notation);
    const [right, down] = [place.left - start.left, place.top - start.top];
    // The left side is the way along the arrow, the right side the way across it. For ArrowRight,
    // a notation 30 to the right and 17 up passes as 30 > 17, while for ArrowUp it fails as 17 >
    // 30 does not hold. The start itself gives 0 > 0 and drops out, as does anything exactly on a
    // diagonal.
    return right * left + down * top > Math.abs(right * top) + Math.abs(down * left);
  });
  const distanceOf = (notation: OrvikColorNotation) =>
    distanceBetween(start, placeOfNotation(triangle, notation));
  // With nothing on that side the sorted copy is empty and its first entry undefined. The sort is
  // stable, so of equals the first listed wins.
  return within.toSorted((a, b) => distanceOf(a) - distanceOf(b))[0];
}
