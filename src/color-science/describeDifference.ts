import type { Lab } from './Lab';

const hueNames = [
  { name: 'red', angle: 25 },
  { name: 'yellow', angle: 90 },
  { name: 'green', angle: 160 },
  { name: 'blue', angle: 265 },
  { name: 'purple', angle: 320 },
] as const;

/** Below this chroma a colour has no hue that people could name. */
const greyChroma = 1;

/** Keeps a hue that lies below another by rounding only from being almost a full turn above it. */
const roundingNoise = 1e-9;

/** Degrees from one hue up to another, 0 to 360. */
const turnUp = (from: number, to: number) => (to - from + 360 + roundingNoise) % 360;

/** How the sample differs from the standard, for putting into words. */
export function describeDifference(standardLab: Lab, sampleLab: Lab) {
  const standard = standardLab.toLCH();
  const sample = sampleLab.toLCH();
  const lightness = sample.L - standard.L;
  const chroma = sample.c - standard.c;

  const turn = turnUp(standard.h, sample.h);
  const isUpwards = turn <= 180;
  const isGrey = Math.min(standard.c, sample.c) < greyChroma;
  const turnTo = (angle: number) => (isUpwards ? turnUp(sample.h, angle) : turnUp(angle, sample.h));
  const toward = hueNames.reduce((nearest, next) =>
    turnTo(next.angle) < turnTo(nearest.angle) ? next : nearest,
  );

  return {
    lightness: {
      magnitude: Math.abs(lightness) / 100,
      direction: lightness >= 0 ? ('lighter' as const) : ('darker' as const),
    },
    chroma: {
      magnitude: Math.abs(chroma) / 100,
      direction: chroma >= 0 ? ('more' as const) : ('less' as const),
    },
    hue: {
      magnitudeDeg: isGrey ? 0 : Math.min(turn, 360 - turn),
      toward: toward.name,
      hueAngle: sample.h,
    },
  };
}
