/**
 * Turns a color difference into a place on a bar of segments with gaps between them. The position
 * is first reckoned on the colored length alone, then kept off the ends by an inset and shifted
 * for the gaps. Both markers share these steps and differ in their inset.
 */
export const barHeight = 6;
export const segmentLength = 100;
const gap = 4;

export const segmentStart = (index: number): number => index * (segmentLength + gap);
export const barWidth = (segments: number): number => segments * segmentLength + (segments - 1) * gap;

interface Bar {
  segments: number;
  deltaE: number;
  /** The color difference at the left end; none is at the right end. */
  maxDeltaE: number;
}

const keepInside = (x: number, inset: number, width: number): number =>
  Math.min(Math.max(x, inset), width - inset);

/** Where the marker stands, and the segment whose color it takes. */
function placeMarker({ segments, deltaE, maxDeltaE }: Bar, inset: number) {
  const length = segments * segmentLength;
  const position = Math.round((1 - Math.min(deltaE / maxDeltaE, 1)) * length);
  const place = keepInside(position, inset, barWidth(segments));
  // A limit belongs to the segment on its left: 200 gives 1, 202 gives 2. An inset above 0 keeps
  // the index from falling below 0.
  const passedSegments = Math.min(Math.ceil(place / segmentLength) - 1, segments);
  return { x: place + gap * (passedSegments - 1), segment: Math.min(passedSegments, segments - 1) };
}

export function circleMarker(bar: Bar, radius: number) {
  const { x, segment } = placeMarker(bar, radius);
  // The shift for the gaps can push the circle out again: on a bar of 412, 397.5 + 8 = 405.5
  // returns to 397.5.
  return { x: keepInside(x, radius, barWidth(bar.segments)), segment };
}

export const triangle = { width: 26, height: 16, distance: 10 };

export const triangleTip = (bar: Bar): number => placeMarker(bar, triangle.width / 2 + 11).x;
