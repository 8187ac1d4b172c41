/*
 * Gathers the curves of a spectral chart and derives from them the ranges of its axes and the
 * values at one wavelength. A missing spectrum stays null throughout and adds nothing to a range.
 */
import type { Spectrum } from '@/color-science/Spectrum';
import type { Range } from '../drawing/chartSpace';
import { type CurvePoint, pointsOf } from './curveOf';
import type { CompanionModes } from './getCompanionModes';

export interface SpectralCurves {
  standard: CurvePoint[] | null;
  sample: CurvePoint[] | null;
  /** Sample − standard. */
  delta: CurvePoint[] | null;
  companion: CurvePoint[] | null;
  modes: CompanionModes;
}

/**
 * Expects the sample before the standard. The difference exists only when both do, and the
 * companion curve is taken over from the modes.
 */
export function spectralCurves(
  [sample, standard]: readonly (Spectrum | undefined)[],
  modes: CompanionModes,
): SpectralCurves {
  return {
    standard: standard ? pointsOf(standard) : null,
    sample: sample ? pointsOf(sample) : null,
    delta: standard && sample ? pointsOf(standard.difference(sample)) : null,
    companion: modes.companionCurve,
    modes,
  };
}

const valuesOf = (axis: 'x' | 'y', ...curves: (CurvePoint[] | null)[]) =>
  curves.flatMap((curve) => curve?.map((point) => point[axis]) ?? []);

/**
 * Needs at least one of the two curves: without values the result would be Infinity to -Infinity.
 */
export function wavelengthRange({ standard, sample }: SpectralCurves): Range {
  const values = valuesOf('x', standard, sample);
  return [Math.min(...values), Math.max(...values)];
}

/** From 0 to 100 % or more, or as much as the curves need. */
export function reflectanceRange(curves: SpectralCurves, isZoomedIn: boolean): Range {
  const { standard, sample, delta, companion } = curves;
  // A peak of 1.08 gives 0 to 1.08, and one of 0.6 still gives 0 to 1.
  if (!isZoomedIn) return [0, Math.max(1, ...valuesOf('y', standard, sample))];
  // The difference can be negative, so the zoomed range may start below 0: 0.35 against a standard
  // of 0.4 brings in -0.05.
  const values = valuesOf('y', standard, sample, delta, companion);
  return [Math.min(...values), Math.max(...values)];
}

/** What the legend shows of one wavelength, as fractions. */
export interface SpectralValues {
  standard?: number;
  sample?: number;
  /**
   * 0 also when either curve has no point at the wavelength.
   */
  delta: number;
  companion?: number;
}

/**
 * Matches the wavelength exactly, so one that lies between two points finds nothing.
 */
export const pointAt = (curve: CurvePoint[] | null, wavelength: number) =>
  curve?.find(({ x }) => x === wavelength);

export function valuesAt(
  { standard, sample, companion }: SpectralCurves,
  wavelength: number,
): SpectralValues {
  const ofStandard = pointAt(standard, wavelength)?.y;
  const ofSample = pointAt(sample, wavelength)?.y;
  return {
    standard: ofStandard,
    sample: ofSample,
    delta: ofStandard === undefined || ofSample === undefined ? 0 : ofSample - ofStandard,
    companion: pointAt(companion, wavelength)?.y,
  };
}
