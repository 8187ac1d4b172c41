import { contrastColor } from '@/color-science/contrastColor';
import { colorEnvironment } from './environment';

interface ContrastOptions {
  darkColor?: string;
  lightColor?: string;
  /** Backgrounds darker than this relative luminance get the light colour. */
  lightColorPreference?: number;
}

/** The text colour that reads well on a background. */
export function contrastingHex(
  hex?: string | null,
  { darkColor = '#000000', lightColor = '#ffffff', lightColorPreference = 0.35 }: ContrastOptions = {},
): string {
  if (!hex) return colorEnvironment().theme.colors.primary.content;
  return contrastColor(hex, darkColor, lightColor, lightColorPreference);
}
