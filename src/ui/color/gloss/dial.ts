import { sheenBandOf, sheenMappings } from './sheenBand';

// The dial lies on a canvas of 420 × 200. Angles are degrees from its left end over the top to its right end.

const center = { x: 210, y: 180 };
const ring = { inner: 144, outer: 180 };
const gap = 1;
const segmentAngle = (180 - gap * (sheenMappings.length - 1)) / sheenMappings.length;

const segmentStart = (index: number) => index * (segmentAngle + gap);

function pointAt(angle: number, radius: number): string {
  const radians = (angle * Math.PI) / 180;
  const x = center.x - radius * Math.cos(radians);
  const y = center.y - radius * Math.sin(radians);
  return `${x.toFixed(2)} ${y.toFixed(2)}`;
}

const arcTo = (angle: number, radius: number, isClockwise: boolean) =>
  `A${radius} ${radius} 0 0 ${isClockwise ? 1 : 0} ${pointAt(angle, radius)}`;

/** One band of the ring. */
export function segmentPath(index: number): string {
  const start = segmentStart(index);
  const end = start + segmentAngle;
  const { inner, outer } = ring;
  return `M${pointAt(start, outer)}${arcTo(end, outer, true)}L${pointAt(end, inner)}${arcTo(start, inner, false)}Z`;
}

/** The thin line under the ring. */
export const innerArcPath = `M${pointAt(0, 126)}${arcTo(180, 126, true)}`;

/** Where the needle stands. Without a gloss it is in the middle of the scale; at both ends it stays on the ring. */
export function calcIndicatorDeg(gloss?: number | null): number {
  const { index, share } = sheenBandOf(gloss || 0.5);
  return Math.min(173, Math.max(7, segmentStart(index) + share * segmentAngle));
}

export const needlePath = (angle: number): string =>
  `M${pointAt(angle - 6, 127)}L${pointAt(angle + 6, 127)}L${pointAt(angle, 139)}Z`;
