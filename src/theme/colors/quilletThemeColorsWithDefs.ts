/*
 * Spreads a palette of eight named colors over the roles of a dark edition, with gold for
 * highlights and blue for selections. Primary is the base for navigation, card and dark ground.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

/**
 * A missing name fails to compile. A constant with more names still fits, such as brantixColorDefs
 * with its green, red and yellow.
 */
type Palette = Record<
  'almostBlack' | 'darkGrey' | 'grey' | 'lightGrey' | 'almostWhite' | 'gold' | 'white' | 'blue',
  string
>;

/** The dark pattern. */
export function quilletThemeColorsWithDefs(palette: Palette): ThemeColors {
  const { almostBlack, darkGrey, grey, lightGrey, almostWhite, gold, white, blue } = palette;
  // The faint border is added here, and navigation, card and darkBackground receive it through
  // primary.
  const primary = { ...role(almostBlack, white, lightGrey, gold, lightGrey), borderSubtle: darkGrey };
  const availableContent = role(darkGrey, white, lightGrey, gold, white);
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
    primaryButton: role(white, almostBlack, grey, gold, grey),
    primaryInput: role(white, almostBlack, grey, gold, grey),
    secondaryButton: role(grey, white, almostWhite, gold, darkGrey),
    availableContent,
    selectedContent: role(blue, white, almostWhite, white, blue),
    disabledContent: { ...availableContent, background: darkGrey, content: almostWhite },
    lightBackground: role(white, almostBlack, grey, gold, darkGrey),
    darkBackground: primary,
  };
}
