import { toChroma } from '@/color-science/polar';

/** How far from a Lab products are looked for. */
export interface Reach {
  lightness: number;
  /** Along a* and b*. */
  hueAndChroma: number;
}

/** A box that holds every useful match in any formula. */
export const widestReach: Reach = { lightness: 30, hueAndChroma: 30 };

const step = 0.5;

/** The steepest that CIEDE2000 compresses a difference of this size in a* and b*, at this mean chroma. */
function strongestCompression(meanChroma: number): number {
  const power7 = meanChroma ** 7;
  const saturation = Math.sqrt(power7 / (power7 + 25 ** 7));
  // The rotation of blues takes away the most when chroma and hue differ alike: 2 sin 60° / 2.
  return (1 + 0.045 * meanChroma) / Math.sqrt(1 - Math.sin(Math.PI / 3) * saturation);
}

/**
 * The box around a Lab outside of which no colour is within `maxDeltaE` by CIEDE2000. The formula divides differences in
 * lightness by less than 2, and all others by more the stronger the colours are; a* counts up to 1.5-fold in it.
 */
export function reachIn2000({ a, b }: { a: number; b: number }, maxDeltaE: number): Reach {
  const chroma = toChroma(1.5 * a, b);
  let distance = 1.5 * Math.SQRT2 * widestReach.hueAndChroma;
  while (distance > 0 && distance > maxDeltaE * strongestCompression(chroma + distance / 2)) distance -= step;
  return {
    lightness: Math.min(2 * maxDeltaE, widestReach.lightness),
    hueAndChroma: Math.min(distance + step, widestReach.hueAndChroma),
  };
}
