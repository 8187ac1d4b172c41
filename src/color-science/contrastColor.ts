import { Rgb } from './Rgb';
import { rgbToXyz } from './rgbSpaces';

/** The light colour on backgrounds whose relative luminance (0 to 1) is below the preference, else the dark one. */
export function contrastColor(
  backgroundHex: string,
  darkColor: string,
  lightColor: string,
  lightColorPreference = 0.35,
): string {
  const { r, g, b } = Rgb.fromHex(backgroundHex);
  const luminance = rgbToXyz([r, g, b], 'srgb')[1] / 100;
  return luminance < lightColorPreference ? lightColor : darkColor;
}
