import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { moderateScale, scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface MenuItemProps {
  onPress: () => void;
  title: string;
  /** In place of the title. */
  titleComponent?: ReactNode;
  /** The icon. */
  children: ReactNode;
  color: string;
}

export const MenuItem = ({ onPress, title, titleComponent, children, color }: MenuItemProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
    {children}
    {titleComponent ?? (
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.title, { color }]}>
        {title}
      </Text>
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
  title: { flexShrink: 1, fontSize: themeProvider.textSizes.large },
});
