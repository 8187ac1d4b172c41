const degree = Math.PI / 180;

/** Distance from grey. `Math.hypot` would take many times as long, and its guard against overflow isn't needed. */
export const toChroma = (a: number, b: number): number => Math.sqrt(a * a + b * b);

/** Brings an angle from less than a turn outside into 0 ≤ angle < 360; quicker than `%`. */
export function toFullCircle(angle: number): number {
  const turned = angle < 0 ? angle + 360 : angle;
  return turned < 360 ? turned : turned - 360;
}

/** Chroma and hue angle (0 ≤ h < 360) of a place in an a, b plane. */
export const toPolar = (a: number, b: number): { c: number; h: number } => ({
  c: toChroma(a, b),
  h: toFullCircle(Math.atan2(b, a) / degree),
});

/** Chroma of a grey that comes from rounding only, as a part of the lightness of white. */
const greyNoise = 0.0002;

/** Like `toPolar` for people to read: a grey has no hue, and rounding doesn't give it one. */
export function toChromaAndHue(a: number, b: number, white: number): { c: number; h: number } {
  const polar = toPolar(a, b);
  return polar.c < greyNoise * white ? { c: 0, h: 0 } : polar;
}

export const fromPolar = (c: number, h: number): { a: number; b: number } => ({
  a: c * Math.cos(h * degree),
  b: c * Math.sin(h * degree),
});
