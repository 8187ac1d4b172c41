/** In nm; the columns of a reflectance curve. */
export const REFL_WAVELENGTHS: readonly number[] = Array.from({ length: 31 }, (_, index) => 400 + 10 * index);

export const reflectanceHeaders: readonly string[] = REFL_WAVELENGTHS.map(
  (wavelength) => `refl_${wavelength}`,
);
