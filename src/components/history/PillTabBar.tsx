/*
 * Draws a centered row of pills, one for each route, and reports the index of the one pressed. It
 * keeps no selection of its own: the pill changes only once the parent passes a new selectedIndex.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface PillTabBarProps {
  routes: readonly { key: string; title: string }[];
  selectedIndex: number;
  onTabPress: (index: number) => void;
}

/** Nothing in editions where each history is a page of its own. */
export function PillTabBar({ routes, selectedIndex, onTabPress }: PillTabBarProps) {
  const { colors, options } = themeProvider;
  if (options.history?.useSeparateHistoryPages) return null;
  // Used for the selected pill, and also to work out a text color that reads on it.
  const selectedColor = colors.navigation.contentImportant || colors.primary.contentImportant;
  return (
    <View accessibilityRole="tablist" style={[styles.row, { backgroundColor: colors.primary.background }]}>
      {routes.map(({ key, title }, index) => {
        // The index is the position in routes, so the parent's selectedIndex must count in the
        // same order.
        const isSelected = index === selectedIndex;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isSelected}
            hitSlop={{ top: verticalScale(6), bottom: verticalScale(6) }}
            onPress={() => onTabPress(index)}
            style={[styles.pill, isSelected && { backgroundColor: selectedColor }]}
          >
            <Text
              medium
              fontWeight={isSelected ? '600' : '400'}
              color={isSelected ? contrastingHex(selectedColor) : colors.primary.contentSubtle}
            >
              {title}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The hit slop adds 6 above and below each pill, which stays within the row's padding of 8.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: scale(8), paddingVertical: verticalScale(8) },
  pill: { paddingHorizontal: scale(16), paddingVertical: verticalScale(7), borderRadius: scale(20) },
});
