import { xyzToLab } from './cieLab';
import { Lab } from './Lab';
import { invert, type Matrix, multiply, transpose, type Vector } from './matrix';
import { Rgb } from './Rgb';
import { Spectrum } from './Spectrum';
import { spectralWeights, weigh } from './spectralWeights';
import { whitePoint } from './whitePoint';

const grid = { start: 400, step: 10, length: 31 };
const places = Array.from(
  { length: grid.length },
  (_, index) => (grid.start + index * grid.step - 550) / 150,
);

const closeEnough = 1e-5;
const maxSteps = 60;
const smallestDamping = 1e-4;
const nudge = 1e-5;

/** A parabola over the wavelengths, squeezed between 0 and 1. */
const curveOf = ([c0, c1, c2]: Vector): number[] =>
  places.map((x) => {
    const s = c0 + x * (c1 + x * c2);
    return 0.5 + s / (2 * Math.sqrt(1 + s * s));
  });

const add = (v: Vector, w: Vector, factor = 1): Vector => [
  v[0] + factor * w[0],
  v[1] + factor * w[1],
  v[2] + factor * w[2],
];

const isSmaller = (v: Vector, w: Vector) => Math.hypot(...v) < Math.hypot(...w);

/**
 * A smooth reflectance curve that has exactly this Lab under its own conditions, found by damped Gauss-Newton
 * steps. For a colour that no surface can have it is a curve nearby.
 */
export function curveForLab(lab: Lab): Spectrum {
  const weights = spectralWeights(grid, lab);
  const white = whitePoint(lab);
  const errorOf = (parabola: Vector): Vector =>
    add([lab.L, lab.a, lab.b], xyzToLab(weigh(curveOf(parabola), weights), white), -1);

  const reflectance = Math.min(0.998, Math.max(0.002, lab.toXYZ()[1] / 100));
  let parabola: Vector = [(2 * reflectance - 1) / (2 * Math.sqrt(reflectance * (1 - reflectance))), 0, 0];
  let error = errorOf(parabola);
  for (let step = 0; step < maxSteps && Math.hypot(...error) > closeEnough; step++) {
    const slopeAlong = (axis: Vector): Vector => {
      const nudged = errorOf(add(parabola, axis, nudge));
      return [(error[0] - nudged[0]) / nudge, (error[1] - nudged[1]) / nudge, (error[2] - nudged[2]) / nudge];
    };
    const slopes: Matrix = [slopeAlong([1, 0, 0]), slopeAlong([0, 1, 0]), slopeAlong([0, 0, 1])];
    const direction = multiply(invert(transpose(slopes)), error);
    let damping = 1;
    let next = errorOf(add(parabola, direction));
    while (!isSmaller(next, error) && damping > smallestDamping) {
      damping /= 2;
      next = errorOf(add(parabola, direction, damping));
    }
    if (!isSmaller(next, error)) break;
    parabola = add(parabola, direction, damping);
    error = next;
  }
  return new Spectrum(grid.start, grid.step, curveOf(parabola));
}

/** A curve for an sRGB colour as a screen shows it, under D65 and 2°. */
export const curveForHex = (hex: string): Spectrum => curveForLab(Lab.fromRGB(Rgb.fromHex(hex), 'D65'));
