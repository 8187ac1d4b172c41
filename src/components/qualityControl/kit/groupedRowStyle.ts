import type { ViewStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';

/** For what is cut to its frame, which would hide the mark of the focus around it. */
export const innerFocusMark: ViewStyle = { outlineOffset: -3 };

/** The rows of a section look like one card. */
export function groupedRowStyle(index: number, count: number): ViewStyle {
  const top = index === 0 ? 8 : 0;
  const bottom = index === count - 1 ? 8 : 0;
  return {
    ...innerFocusMark,
    backgroundColor: themeProvider.colors.navigation.background,
    borderTopLeftRadius: top,
    borderTopRightRadius: top,
    borderBottomLeftRadius: bottom,
    borderBottomRightRadius: bottom,
  };
}
