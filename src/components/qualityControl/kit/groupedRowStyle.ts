/*
 * Gives a row its ground, and rounds its corners only at the ends of its section.
 */
import type { ViewStyle } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { innerFocusMark } from './innerFocusMark';

/** The rows of a section look like one card. */
export function groupedRowStyle(index: number, count: number): ViewStyle {
  const top = index === 0 ? 8 : 0;
  // With a count of 1 both ends apply and all four corners are round; of three rows, the middle
  // one has none.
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
