/*
 * Picks the background and content color of the menu, from the active package where the edition
 * allows it, otherwise from the theme.
 */
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { contrastingHex } from '@/color/contrastingHex';
import { themeProvider } from '@/theme/themeManager';

/** Some editions take the menu's colours from the active content package. */
const packageColors = (active?: ProductSubscription) =>
  themeProvider.options.useCloudTheme ? active?.theme?.colors : undefined;

/**
 * With || an empty color falls back to the theme as well.
 */
export const getThemedBackgroundColor = (active?: ProductSubscription): string =>
  packageColors(active)?.splashBackgroundColor || themeProvider.colors.navigation.background;

/**
 * A package with only a background gets a contrasting text color, as the theme's own might not be
 * readable on it.
 */
export function getThemedContentColor(active?: ProductSubscription): string {
  const { splashTextColor, splashBackgroundColor } = packageColors(active) ?? {};
  if (splashTextColor) return splashTextColor;
  return splashBackgroundColor
    ? contrastingHex(splashBackgroundColor)
    : themeProvider.colors.navigation.content;
}
