import type { Spectrum } from './Spectrum';
import { spectralWeights } from './spectralWeights';

/** Absorption by scattering of an opaque layer (Kubelka-Munk). */
function absorption(reflectance: number): number {
  const r = Math.max(0.0001, reflectance);
  return (1 - r) ** 2 / (2 * r);
}

const percentage = (sample: number, standard: number): number | undefined =>
  standard === 0 ? undefined : Math.round((10000 * sample) / standard) / 100;

/** The absorption of a curve, weighed by what the eye sees under D65 and 10°. */
function visibleAbsorption({ start, step, curve }: Spectrum): number {
  const conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' } as const;
  const { x, y, z } = spectralWeights({ start, step, length: curve.length }, conditions);
  return curve.reduce((sum, value, index) => sum + absorption(value) * (x[index] + y[index] + z[index]), 0);
}

/** How strongly the sample is coloured, in percent of the standard; nothing when the standard absorbs no light. */
export const integratedColorStrength = (standard: Spectrum, sample: Spectrum): number | undefined =>
  percentage(visibleAbsorption(sample), visibleAbsorption(standard));

/** How strongly it is coloured at the wavelength where the standard reflects least. */
export function rMinColorStrength(standard: Spectrum, sample: Spectrum): number | undefined {
  const points = standard.spectralPoints();
  if (points.length === 0) return undefined;
  const darkest = points.reduce((least, point) => (point.intensity < least.intensity ? point : least));
  return percentage(absorption(sample.intensityAt(darkest.wavelength)), absorption(darkest.intensity));
}
