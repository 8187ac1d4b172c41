/*
 * Converts XYZ to OkLab and on to lightness, chroma and hue. The colour is first adapted from its
 * own white to D65, then goes through cone responses, their cube roots and a second matrix.
 */
import { adaptToWhite } from './adaptToWhite';
import { type Matrix, multiply, type Vector } from './matrix';
import { toChromaAndHue } from './polar';
import { whitePoint } from './whitePoint';

export interface OkLab {
  /** From 0 to 1. */
  L: number;
  a: number;
  b: number;
  /** Chroma. */
  c: number;
}

export interface OkLch {
  L: number;
  c: number;
  h: number;
}

// Björn Ottosson, "A perceptual color space for image processing", 2020
const toCones: Matrix = [
  [0.8189330101, 0.3618667424, -0.1288597137],
  [0.0329845436, 0.9293118715, 0.0361456387],
  [0.0482003018, 0.2643662691, 0.633851707],
];
const toLab: Matrix = [
  [0.2104542553, 0.793617785, -0.0040720468],
  [1.9779984951, -2.428592205, 0.4505937099],
  [0.0259040371, 0.7827717662, -0.808675766],
];
/**
 * Both matrices are made for this white, so every colour is adapted to it first.
 */
const d65 = whitePoint({ illuminant: 'D65', observer: 'TWO_DEGREE' });

export function xyzToOkLab(xyz: Vector, white: Vector): OkLab {
  const [x, y, z] = adaptToWhite(xyz, white, d65);
  // `toCones` expects white at Y 1, hence the division of values that count it as 100.
  const cones = multiply(toCones, [x / 100, y / 100, z / 100]);
  // `Math.cbrt` keeps the sign of a negative response, where a power of 1/3 would give NaN.
  const [L, a, b] = multiply(toLab, [Math.cbrt(cones[0]), Math.cbrt(cones[1]), Math.cbrt(cones[2])]);
  return { L, a, b, c: Math.hypot(a, b) };
}

export const okLabToOkLch = ({ L, a, b }: OkLab): OkLch => ({ L, ...toChromaAndHue(a, b, 1) });
