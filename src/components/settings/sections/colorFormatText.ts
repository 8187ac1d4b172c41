import { profileFileLabel } from '@/color/cmyk/profileFileLabel';
import { type ColorFormat, colorFormatTitle } from '@/color/readout/colorFormats';

/** The colour format, with the printing profile where it needs one. */
export const colorFormatText = (format: ColorFormat, cmykProfile?: string): string =>
  format === 'cmyk' && cmykProfile
    ? `${colorFormatTitle(format)} · ${profileFileLabel(cmykProfile)}`
    : colorFormatTitle(format);
