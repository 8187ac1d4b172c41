/*
 * Builds the colors of a dark edition with yellow highlights and blue selections. Navigation, card
 * and dark ground all derive from the primary role, and no banner color is given, which
 * ThemeColors allows.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function falcrestColors(): ThemeColors {
  const almostBlack = '#231f20';
  // Short for #333333. ThemeColors keeps this form for colors that nobody computes with, so write
  // it out before doing arithmetic on it.
  const darkGrey = '#333';
  const grey = '#343434';
  const lightGrey = '#909090';
  const almostWhite = '#CCCCCC';
  const yellow = '#fee800';
  const white = '#FFFFFF';
  const blue = '#3A95CE';
  const primary = role(almostBlack, white, lightGrey, yellow, darkGrey);
  const availableContent = role(darkGrey, white, lightGrey, yellow, white);
  // darkBackground is the very object that primary is, not a copy, so changing one in place would
  // change both.
  return {
    primary,
    navigation: {
      ...primary,
      background: darkGrey,
      content: white,
      contentSubtle: grey,
      ...tabs([white, darkGrey], [lightGrey, darkGrey]),
    },
    card: { ...primary, background: grey, border: almostBlack },
    primaryButton: role(white, almostBlack, grey, yellow, grey),
    primaryInput: role(white, almostBlack, grey, yellow, grey),
    secondaryButton: role(darkGrey, white, almostWhite, yellow, darkGrey),
    availableContent,
    selectedContent: role(blue, white, almostWhite, white, blue),
    disabledContent: { ...availableContent, background: almostBlack, content: grey },
    lightBackground: role(white, almostBlack, grey, yellow, darkGrey),
    darkBackground: primary,
  };
}
