/*
 * A pressable row of the menu, with the icon first and then the title or what replaces it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { moderateScale, scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';

interface MenuItemProps {
  onPress: () => void;
  title: string;
  /** In place of the title. */
  titleComponent?: ReactNode;
  /** The icon. */
  children: ReactNode;
  /**
   * Colors the title only; the icon and a titleComponent bring their own color.
   */
  color: string;
}

/**
 * Only null or undefined brings the title back. A titleComponent of false would leave the row
 * without text.
 */
export const MenuItem = ({ onPress, title, titleComponent, children, color }: MenuItemProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
    {children}
    {titleComponent ?? (
      <View style={styles.title}>
        <UncutText color={color} fontSize={themeProvider.textSizes.large}>
          {title}
        </UncutText>
      </View>
    )}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: moderateScale(50, 0.25),
    alignItems: 'center',
    paddingRight: scale(12),
  },
  title: { flexShrink: 1 },
});
