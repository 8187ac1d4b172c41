/** What the curves of a spectral chart are known by. */
export const SPECTRAL_CURVE_COLORS = {
  standard: 'rgb(37, 153, 255)',
  sample: 'rgb(232, 28, 63)',
  delta: 'rgb(247, 166, 35)',
  companion: 'rgb(60, 179, 113)',
  fieldCal: 'rgb(10, 150, 150)',
};
