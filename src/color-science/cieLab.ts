/*
 * Converts between XYZ and CIE Lab relative to a white, which must be the same in both directions.
 * The two conversions undo each other because expand reverses compress.
 */
import type { Vector } from './matrix';

export interface LabCoordinates {
  L: number;
  a: number;
  b: number;
}

const epsilon = 216 / 24389; // (6/29)^3; below it CIE Lab turns linear (CIE 15)
const kappa = 24389 / 27;

const compress = (t: number) => (t > epsilon ? Math.cbrt(t) : (kappa * t + 16) / 116);

function expand(f: number): number {
  const cube = f ** 3;
  // Testing the cube picks the same branch as compress did: L = 8 gives f = 24 / 116, just at the
  // limit, where both branches yield 0.008856.
  return cube > epsilon ? cube : (116 * f - 16) / kappa;
}

export function xyzToLab(xyz: Vector, white: Vector): Vector {
  const fx = compress(xyz[0] / white[0]);
  const fy = compress(xyz[1] / white[1]);
  const fz = compress(xyz[2] / white[2]);
  return [116 * fy - 16, 500 * (fx - fy), 200 * (fy - fz)];
}

export function labToXyz([L, a, b]: Vector, white: Vector): Vector {
  const fy = (L + 16) / 116;
  return [white[0] * expand(fy + a / 500), white[1] * expand(fy), white[2] * expand(fy - b / 200)];
}
