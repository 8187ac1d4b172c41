/*
 * Builds the colors of a light edition in two blues. Red is left to the roles for fixed light and
 * dark grounds, and neither a banner nor a signal color is set.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function mirvoColors(): ThemeColors {
  const mirvoBlue = '#3d7edb';
  const subtleSilver = '#F0F0F0';
  const almostBlack = '#000000';
  const grey = '#E0E0E0';
  const lightGrey = '#909090';
  const red = '#ED2939';
  const white = '#FFFFFF';
  const deepBlue = '#002b45';
  const primary = role(white, almostBlack, deepBlue, mirvoBlue, lightGrey);
  const availableContent = role(lightGrey, white, grey, grey, lightGrey);
  // The card is the primary object itself, so both look alike. To give cards a color of their own,
  // spread primary into a new object; changing it in place would alter the pages too.
  return {
    primary,
    navigation: {
      ...role(white, almostBlack, grey, deepBlue, lightGrey),
      ...tabs([deepBlue, subtleSilver], [lightGrey, white]),
    },
    card: primary,
    primaryButton: role(mirvoBlue, white, subtleSilver, grey, lightGrey),
    primaryInput: role(white, deepBlue, deepBlue, mirvoBlue, lightGrey),
    secondaryButton: role(deepBlue, white, white, grey, grey),
    availableContent,
    selectedContent: role(deepBlue, white, lightGrey, grey, white),
    disabledContent: { ...availableContent, background: almostBlack, content: grey },
    lightBackground: role(white, almostBlack, grey, red, grey),
    darkBackground: role(almostBlack, white, subtleSilver, red, almostBlack),
  };
}
