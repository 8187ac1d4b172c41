/*
 * Turns spectra into points that a chart can draw, either from a spectrum at hand or from the
 * selected color of a wrapper.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Spectrum } from '@/color-science/Spectrum';

/** `x` in nm, `y` as a fraction. */
export interface CurvePoint {
  x: number;
  y: number;
}

export const pointsOf = (spectrum: Spectrum): CurvePoint[] =>
  spectrum.spectralPoints().map(({ wavelength, intensity }) => ({ x: wavelength, y: intensity }));

/**
 * Null if the wrapper, its selected color or the spectrum for this batch is missing, so callers
 * need a single check.
 */
export function curveOf(wrapper?: ColorWrapper | null, batch?: string | null): CurvePoint[] | null {
  const spectrum = wrapper?.selectedColor()?.spectrum({ batch });
  return spectrum ? pointsOf(spectrum) : null;
}
