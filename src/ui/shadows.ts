import type { ViewStyle } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

/** Screens spread these two into their styles; flat on purpose. */
export const shadow: ViewStyle = {};
export const shadowedCard: ViewStyle = {};

export const getShadowStyle = (): ViewStyle => ({
  shadowColor: themeProvider.colors.card.border,
  shadowOffset: { width: 1, height: 1 },
  shadowOpacity: 0.3,
  // As iOS blurs by default; a browser would draw a hard edge.
  shadowRadius: 3,
  elevation: 6,
});

export const getShadowedCardStyle = (): ViewStyle => ({
  ...getShadowStyle(),
  elevation: 3,
  borderRadius: scale(2),
});
