/*
 * Builds an almost colorless light edition in which one grey serves as text, button ground and
 * selection. Navigation and card start from the primary role and replace some of its colors.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function kelvorColors(): ThemeColors {
  const white = '#FFFFFF';
  const almostWhite = '#EDEDED';
  const lightGrey = '#E8EAEB';
  // Short for #999999, the form ThemeColors keeps for colors nobody computes with. It reaches the
  // inactive tabs and the primary input.
  const mediumGrey = '#999';
  const grey = '#4C4C4C';
  const primary = role(lightGrey, grey, grey, grey, lightGrey);
  const availableContent = role(white, grey, grey, grey, grey);
  // The dark ground lightens both the normal and the subtle text, as primary's grey is meant for
  // light grounds.
  return {
    banner: { background: white },
    primary,
    navigation: {
      ...primary,
      background: white,
      content: grey,
      contentSubtle: grey,
      ...tabs([grey, almostWhite], [mediumGrey, white]),
    },
    card: { ...primary, background: white, border: lightGrey },
    primaryButton: role(grey, white, lightGrey, grey, lightGrey),
    primaryInput: role(white, grey, mediumGrey, grey, white),
    secondaryButton: role(grey, white, white, grey, grey),
    availableContent,
    selectedContent: role(grey, white, lightGrey, grey, white),
    disabledContent: { ...availableContent, background: grey, content: white },
    lightBackground: role(white, grey, grey, grey, grey),
    darkBackground: { ...primary, content: lightGrey, contentSubtle: lightGrey },
  };
}
