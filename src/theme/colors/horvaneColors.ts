/*
 * Builds the colors of a light edition with blue buttons and selections. Besides the required
 * roles it sets a banner, a ground under the cards and a color of its own for signal strength.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function horvaneColors(): ThemeColors {
  const black = '#1A1A2E';
  const white = '#FFFFFF';
  const almostWhite = '#F5F5F7';
  const grey = '#6B6B7B';
  const lightGrey = '#D1D1D6';
  const blue = '#2B5EA7';
  // The same value as black, under a second name: this one colors the secondary button and the
  // dark ground, black the text on light grounds. Changing one leaves the other as it is.
  const darkBlue = '#1A1A2E';
  const teal = '#2A9D8F';
  const primary = role(almostWhite, black, grey, blue, lightGrey);
  const availableContent = role(white, grey, grey, grey, lightGrey);
  return {
    banner: { background: white },
    primary,
    navigation: { ...role(white, black, grey, blue, lightGrey), ...tabs([blue, white], [grey, white]) },
    card: { ...primary, background: white, border: lightGrey, underlay: almostWhite },
    primaryButton: role(blue, white, almostWhite, white, blue),
    primaryInput: role(white, black, grey, grey, lightGrey),
    secondaryButton: role(darkBlue, white, white, blue, darkBlue),
    availableContent,
    selectedContent: role(blue, white, almostWhite, white, blue),
    disabledContent: { ...availableContent, background: lightGrey, content: white },
    lightBackground: role(white, black, grey, blue, lightGrey),
    darkBackground: role(darkBlue, white, grey, blue, lightGrey),
    rssiColor: teal,
  };
}
