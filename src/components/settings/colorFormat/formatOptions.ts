import { COLOR_FORMAT_TITLES, type ColorFormat } from '@/color/readout/colorFormats';

/** The colour formats in display order. */
export const FORMAT_OPTIONS = Object.entries(COLOR_FORMAT_TITLES).map(([id, title]) => ({
  id: id as ColorFormat,
  title,
}));
