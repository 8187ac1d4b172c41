/** In the order in which the settings offer them. */
export const COLOR_FORMAT_TITLES = {
  rgb: 'sRGB',
  adobe_rgb: 'Adobe RGB',
  hsb: 'HSB',
  hsv: 'HSV',
  hex: 'Hex',
  lch: 'LCH',
  lab: 'CIE Lab',
  oklab: 'OKLab',
  oklch: 'OKLCh',
  cmyk: 'CMYK',
};

/** How the user wants to read colours. */
export type ColorFormat = keyof typeof COLOR_FORMAT_TITLES;

/** Settings and quality-control jobs of other versions may hold any text. */
export const isColorFormat = (format: string | null | undefined): format is ColorFormat =>
  Object.hasOwn(COLOR_FORMAT_TITLES, format ?? '');

export const colorFormatTitle = (format?: string | null): string =>
  COLOR_FORMAT_TITLES[isColorFormat(format) ? format : 'lab'];

/** Whether the values change with the chosen illuminant and observer. */
export const formatUsesConditions = (format?: string | null): boolean =>
  format !== 'oklab' && format !== 'oklch' && format !== 'cmyk';
