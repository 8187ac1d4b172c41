/*
 * Holds an edition's named colors and builds its theme from them. The names are exported, so a
 * changed value reaches the theme as well as whoever imports colorDefs.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

/**
 * blue and cyan have the same value but separate uses: cyan goes into the primary, navigation and
 * secondary button roles, blue into the dark ground and the gloss display. Change both to keep
 * them alike.
 */
export const colorDefs = {
  black: '#2F2F30',
  white: '#FFFFFF',
  almostWhite: '#F8F9F9',
  grey: '#979797',
  lightGrey: '#EAEDF1',
  blue: '#1292DB',
  cyan: '#1292DB',
  darkBlue: '#1E2959',
  red: '#B71234',
  orange: '#E17000',
  green: '#6cb245',
  brightBlue: '#51ABE7',
  tolvaneTeal: '#5B9AA9',
};

export function pelmontColors(): ThemeColors {
  // Red, orange, brightBlue and tolvaneTeal are not taken, so changing them leaves the theme as it
  // is.
  const { black, white, almostWhite, grey, lightGrey, blue, cyan, darkBlue, green } = colorDefs;
  const primary = role(almostWhite, black, black, cyan, darkBlue);
  const availableContent = role(white, grey, grey, grey, grey);
  return {
    banner: { background: black },
    primary,
    navigation: { ...role(white, black, black, cyan, grey), ...tabs([black, white], [grey, white]) },
    card: { ...primary, background: white, border: grey, underlay: almostWhite },
    primaryButton: role(black, white, almostWhite, grey, lightGrey),
    primaryInput: role(white, black, grey, grey, grey),
    secondaryButton: role(darkBlue, white, white, cyan, darkBlue),
    availableContent,
    selectedContent: role(black, white, lightGrey, grey, white),
    disabledContent: { ...availableContent, background: grey, content: white },
    lightBackground: role(white, black, grey, black, grey),
    darkBackground: role(grey, white, grey, blue, lightGrey),
    components: { gloss: { sheenTextColor: blue, activeSegmentColor: blue } },
    rssiColor: green,
  };
}
