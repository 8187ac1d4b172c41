import { toChroma } from '@/color-science/polar';

export type Coordinates = Record<'L' | 'a' | 'b', number>;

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

/** What CIEDE2000 divides a difference in lightness by at most, when it is `maxDeltaE` after that. */
function strongestLightnessCompression(lightness: number, maxDeltaE: number): number {
  // The formula looks at the mean of both colours, which lies up to `maxDeltaE` away.
  const fromMiddle = Math.min(Math.abs(lightness - 50) + maxDeltaE, 50);
  return 1 + (0.015 * fromMiddle ** 2) / Math.sqrt(20 + fromMiddle ** 2);
}

/**
 * The box around a Lab outside of which no colour is within `maxDeltaE` by CIEDE2000. The formula divides all but
 * differences in lightness by more the stronger the colours are; a* counts up to 1.5-fold in it.
 */
export function reachIn2000({ L, a, b }: Coordinates, maxDeltaE: number): Reach {
  const chroma = toChroma(1.5 * a, b);
  let distance = 1.5 * Math.SQRT2 * widestReach.hueAndChroma;
  while (distance > 0 && distance > maxDeltaE * strongestCompression(chroma + distance / 2)) distance -= step;
  return {
    lightness: Math.min(maxDeltaE * strongestLightnessCompression(L, maxDeltaE), widestReach.lightness),
    hueAndChroma: Math.min(distance + step, widestReach.hueAndChroma),
  };
}
