/*
 * Weighs a spectrum with the red, green and blue filters of a status and gives, for each, the
 * negative decimal logarithm of the share that comes back.
 */
import type { Spectrum } from './Spectrum';
import { density } from './standardTables.json';

/** Which filters the density is seen through (ISO 5-3). */
export type DensityStatus = keyof typeof density.weights;

export function printDensity(spectrum: Spectrum, status: DensityStatus) {
  const { start, step } = density.wavelengths;
  const through = (filter: number[]) => {
    const passed = filter.reduce(
      (sum, weight, index) => sum + weight * spectrum.intensityAt(start + index * step),
      0,
    );
    // Dividing by the sum of the weights makes their scale irrelevant.
    const offered = filter.reduce((sum, weight) => sum + weight, 0);
    // The floor keeps the logarithm finite: density ends at 4, also for a curve of zeros.
    return -Math.log10(Math.max(0.0001, passed / offered));
  };
  const { red, green, blue } = density.weights[status];
  return { red: through(red), green: through(green), blue: through(blue) };
}
