/*
 * Builds the colors of a light edition whose single accent, a dark blue, also serves as text on
 * white. Two base roles are made first and then copied with changes into other roles.
 */
import type { ThemeColors } from '../ThemeColors';
import { role, tabs } from './role';

export function daxmoorColors(): ThemeColors {
  const darkBlue = '#005192';
  const black = '#000000';
  const darkGray = '#717171';
  const paleGray = '#f6f6f6';
  const white = '#ffffff';
  const primary = role(paleGray, darkGray, darkGray, darkBlue, darkGray);
  // Disabled content starts from this role and replaces only ground and text, so a change to the
  // subtle, important or border color here shows there too.
  const availableContent = role(white, darkBlue, darkBlue, darkBlue, darkBlue);
  // The tab colors are spread after the navigation role, so they win wherever both set a key.
  return {
    banner: { background: white },
    primary,
    navigation: {
      ...role(white, darkBlue, darkGray, darkBlue, darkGray),
      ...tabs([white, darkBlue], [darkGray, darkBlue]),
    },
    card: { ...primary, background: white, border: paleGray },
    primaryButton: role(darkBlue, white, paleGray, darkBlue, darkGray),
    primaryInput: role(white, darkBlue, darkGray, darkBlue, paleGray),
    secondaryButton: role(darkBlue, white, white, darkBlue, darkBlue),
    availableContent,
    selectedContent: role(darkBlue, white, darkGray, darkBlue, white),
    disabledContent: { ...availableContent, background: darkBlue, content: white },
    lightBackground: role(white, black, darkGray, darkBlue, darkGray),
    darkBackground: { ...primary, content: white },
  };
}
