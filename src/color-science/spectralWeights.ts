import type { Conditions } from './conditions';
import type { Vector } from './matrix';
import { illuminants as lights, observers as matchingFunctions, wavelengths } from './standardTables.json';

/** Places of a curve's values: the first wavelength in nm, the distance between two, and how many. */
export interface Grid {
  start: number;
  step: number;
  length: number;
}

/** How much each value of a curve adds to X, Y and Z. */
export type SpectralWeights = Record<'x' | 'y' | 'z', Float64Array>;

const cache = new Map<string, SpectralWeights>();

/**
 * The sum over 380 to 780 nm of light × matching function × curve, with the curve read by straight lines between
 * its points and held constant outside of them. All this is linear in the curve's values, so that it comes
 * down to one weight for each.
 */
function computeWeights(
  { start, step, length }: Grid,
  { illuminant, observer }: Conditions,
): SpectralWeights {
  const light = lights[illuminant];
  const { x, y, z } = matchingFunctions[observer];
  const whiteY = y.reduce((sum, value, index) => sum + value * light[index], 0);
  const spread = (matching: number[]) => {
    const weights = new Float64Array(length);
    matching.forEach((value, index) => {
      const weight = (100 * value * light[index]) / whiteY;
      const wavelength = wavelengths.start + index * wavelengths.step;
      const position = Math.min(length - 1, Math.max(0, (wavelength - start) / step));
      const left = Math.floor(position);
      weights[left] += weight * (left + 1 - position);
      if (left + 1 < length) weights[left + 1] += weight * (position - left);
    });
    return weights;
  };
  return { x: spread(x), y: spread(y), z: spread(z) };
}

export function spectralWeights(grid: Grid, conditions: Conditions): SpectralWeights {
  const key = [grid.start, grid.step, grid.length, conditions.illuminant, conditions.observer].join();
  const known = cache.get(key) ?? computeWeights(grid, conditions);
  cache.set(key, known);
  return known;
}

export function weigh(curve: readonly number[], { x, y, z }: SpectralWeights): Vector {
  let sumX = 0;
  let sumY = 0;
  let sumZ = 0;
  for (let index = 0; index < curve.length; index++) {
    sumX += curve[index] * x[index];
    sumY += curve[index] * y[index];
    sumZ += curve[index] * z[index];
  }
  return [sumX, sumY, sumZ];
}
