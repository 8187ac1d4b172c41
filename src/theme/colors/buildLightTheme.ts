/*
 * Spreads a palette of six named colors over all the roles of a light edition. The primary and
 * available roles are built first, because the card, the disabled content and the dark ground are
 * altered copies of them.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

type Palette = Record<'white' | 'almostWhite' | 'lightGrey' | 'grey' | 'black' | 'accent', string>;

/** The light pattern. */
export function buildLightTheme(palette: Palette): ThemeColors {
  const { white, almostWhite, lightGrey, grey, black, accent } = palette;
  const primary = role(almostWhite, grey, grey, accent, lightGrey);
  const availableContent = role(white, grey, grey, grey, grey);
  // Overrides must follow the spread, since the later key wins. The card thus keeps primary's text
  // colors but gets a white ground and an almostWhite border.
  return {
    banner: { background: white },
    primary,
    navigation: {
      ...role(white, grey, lightGrey, grey, grey),
      ...tabs([grey, white], [lightGrey, white]),
    },
    card: { ...primary, background: white, border: almostWhite },
    primaryButton: role(grey, white, almostWhite, grey, lightGrey),
    primaryInput: role(white, grey, lightGrey, grey, white),
    secondaryButton: role(grey, white, white, grey, grey),
    availableContent,
    selectedContent: role(grey, white, lightGrey, grey, white),
    disabledContent: { ...availableContent, background: grey, content: white },
    lightBackground: role(white, black, grey, grey, grey),
    darkBackground: { ...primary, content: white },
  };
}
