import type { ViewStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';

/** The rows of a section look like one card. */
export function groupedRowStyle(index: number, count: number): ViewStyle {
  const top = index === 0 ? 8 : 0;
  const bottom = index === count - 1 ? 8 : 0;
  return {
    backgroundColor: themeProvider.colors.navigation.background,
    borderTopLeftRadius: top,
    borderTopRightRadius: top,
    borderBottomLeftRadius: bottom,
    borderBottomRightRadius: bottom,
  };
}
