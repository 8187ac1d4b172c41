/*
 * Draws the title row of a menu with a rule below it, at the left or centred as the theme's
 * headings demand.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';

interface ActionMenuHeaderProps {
  children?: ReactNode;
  dividerColor?: ColorValue;
  headerTextStyle?: StyleProp<TextStyle>;
}

/**
 * The default also steps in for an explicit undefined, so a caller can pass a colour for one theme
 * and undefined for the others to get the navigation border.
 */
export function ActionMenuHeader({
  children,
  dividerColor = themeProvider.colors.navigation.border,
  headerTextStyle,
}: ActionMenuHeaderProps) {
  const isLeft = themeManager.hasPlainHeadings;
  return (
    <View
      style={[styles.row, { borderBottomColor: dividerColor, paddingHorizontal: scale(isLeft ? 20 : 4) }]}
    >
      <Text
        huge
        bold
        color={themeProvider.colors.navigation.content}
        textAlign={isLeft ? 'left' : 'center'}
        style={headerTextStyle}
      >
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, paddingVertical: verticalScale(12) },
});
