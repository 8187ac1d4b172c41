/*
 * Holds a reflectance curve on an even grid and derives colours, differences and averages from it.
 * Colours take one path: toLab weighs the curve for an illuminant and observer, and the OKLab
 * forms start from that Lab. Comparisons between curves go through pointAt, which accepts measured
 * wavelengths only, whereas intensityAt fills the gaps. The fields are readonly and the operations
 * return new objects.
 */
import { allConditions, type Illuminant, type Observer } from './conditions';
import { Lab } from './Lab';
import type { OkLab, OkLch } from './oklab';
import { spectralWeights, weigh } from './spectralWeights';
import { toFinite } from './toFinite';

export interface SpectralPoint {
  /** In nm. */
  wavelength: number;
  /** Reflectance as a fraction. */
  intensity: number;
}

/** A reflectance curve: fractions (1 = 100 %) from `start` on, each `step` nm. */
export class Spectrum {
  constructor(
    readonly start: number,
    readonly step: number,
    readonly curve: readonly number[],
  ) {}

  /**
   * Accepts anything: null gives an empty curve from 400 nm in steps of 10. A negative step loses
   * its sign and a step of 0 becomes 10, since the lookups divide by it.
   */
  static fromJSON(json: unknown): Spectrum {
    const { start, step, curve } = (json ?? {}) as Record<string, unknown>;
    return new Spectrum(
      toFinite(start, 400),
      Math.abs(toFinite(step)) || 10,
      Array.isArray(curve) ? curve.map((value) => toFinite(value)) : [],
    );
  }

  /** The mean at each wavelength of the first curve, of those curves that have it. */
  static averageSpectrum(spectra: readonly Spectrum[]): Spectrum {
    const { start, step, curve } = spectra[0] ?? Spectrum.fromJSON(null);
    return new Spectrum(
      start,
      step,
      curve.map((_, index) => {
        // A curve without this wavelength adds nothing, while a reflectance of 0 still counts. The
        // first curve meets its own grid, which keeps the divisor above 0.
        const values = spectra.flatMap((spectrum) => spectrum.pointAt(start + index * step) ?? []);
        return values.reduce((sum, value) => sum + value, 0) / values.length;
      }),
    );
  }

  toLab(illuminant: Illuminant = 'D50', observer: Observer = 'TWO_DEGREE'): Lab {
    const { start, step, curve } = this;
    const conditions = { illuminant, observer };
    // The weights belong to this exact grid and length. The same conditions must go to fromXYZ, or
    // the Lab would be labelled with a light it was not computed for.
    const weights = spectralWeights({ start, step, length: curve.length }, conditions);
    return Lab.fromXYZ(weigh(curve, weights), conditions);
  }

  labsUnderAllConditions(): Lab[] {
    return allConditions.map(({ illuminant, observer }) => this.toLab(illuminant, observer));
  }

  /**
   * OKLab is defined for a D65 white, so the illuminant is fixed. The default observer is 10° here
   * but 2° in toLab.
   */
  toOKLab(observer: Observer = 'TEN_DEGREE'): OkLab {
    return this.toLab('D65', observer).toOKLab();
  }

  toOKLch(observer: Observer = 'TEN_DEGREE'): OkLch {
    return this.toLab('D65', observer).toOKLch();
  }

  spectralPoints(): SpectralPoint[] {
    const { start, step, curve } = this;
    return curve.map((intensity, index) => ({ wavelength: start + index * step, intensity }));
  }

  /** Called on the standard: sample − standard, at the wavelengths that both have. */
  difference(sample: Spectrum): Spectrum {
    const points = this.spectralPoints().flatMap(({ wavelength, intensity }) => {
      const other = sample.pointAt(wavelength);
      return other === undefined ? [] : [{ wavelength, intensity: other - intensity }];
    });
    // Shared points can lie further apart than either grid: steps of 10 and 15 nm meet every 30
    // nm. The new step is therefore measured between the first two. With fewer than two shared
    // points the own step stays.
    const [first, second] = points;
    return new Spectrum(
      first?.wavelength ?? this.start,
      second ? second.wavelength - first.wavelength : this.step,
      points.map(({ intensity }) => intensity),
    );
  }

  toJSON() {
    const { start, step, curve } = this;
    return { start, step, curve };
  }

  /** Read by straight lines between the points, and held constant outside of them. */
  intensityAt(wavelength: number): number {
    const { start, step, curve } = this;
    // On a grid from 400 by 10, 405 nm gives position 0.5, halfway between the first two values.
    // At the last point there is no right neighbour, so its own value stands in; an empty curve
    // gives 0.
    const position = Math.min(curve.length - 1, Math.max(0, (wavelength - start) / step));
    const left = Math.floor(position);
    const value = curve[left] ?? 0;
    return value + (position - left) * ((curve[left + 1] ?? value) - value);
  }

  /**
   * The tolerance of a millionth of a step absorbs floating-point rounding. Wavelengths between
   * points or beyond either end give undefined, never an estimate.
   */
  private pointAt(wavelength: number): number | undefined {
    const position = (wavelength - this.start) / this.step;
    const index = Math.round(position);
    return Math.abs(position - index) < 1e-6 ? this.curve[index] : undefined;
  }
}
