/*
 * Builds the colors of a light edition that gives each strong color its own task: blue for primary
 * buttons and gloss, green for selections and signal strength, red for the active tab. The
 * remaining roles are mostly greys.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function norvetteColors(): ThemeColors {
  const white = '#FFFFFF';
  const black = '#000000';
  const almostWhite = '#EDEDED';
  const lightGrey = '#BCBCBC';
  const grey = '#565A5C';
  const blue = '#1776BA';
  const green = '#8EC740';
  const red = '#EE2A26';
  const primary = role(almostWhite, grey, grey, black, lightGrey);
  const availableContent = role(white, grey, grey, grey, grey);
  // Card and disabled content copy a base role and then override it, so the order of the keys
  // matters. The dark ground is a role of its own here and doesn't follow changes to primary.
  return {
    banner: { background: almostWhite },
    primary,
    navigation: { ...role(white, grey, lightGrey, grey, grey), ...tabs([red, white], [lightGrey, white]) },
    card: { ...primary, background: white, border: lightGrey },
    primaryButton: role(blue, white, almostWhite, grey, lightGrey),
    primaryInput: role(white, black, lightGrey, grey, almostWhite),
    secondaryButton: role(grey, white, white, grey, grey),
    availableContent,
    selectedContent: role(green, white, lightGrey, grey, white),
    disabledContent: { ...availableContent, background: grey, content: white },
    lightBackground: role(white, black, grey, black, grey),
    darkBackground: role(grey, white, grey, blue, lightGrey),
    components: { gloss: { sheenTextColor: blue, activeSegmentColor: blue } },
    rssiColor: green,
  };
}
