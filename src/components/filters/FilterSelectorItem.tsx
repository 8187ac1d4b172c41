/*
 * Draws the two small pieces the filter pages share: a pressable chip for one filter value and a
 * round badge with a number. The chip holds no state; its owner passes the selection in and gets
 * presses back through onPress. Colours are read from themeProvider while rendering, so they stay
 * out of the static styles.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';
import { shorten, valueText } from './filterKeys';

interface FilterSelectorItemProps {
  filter: FilterDescriptor;
  onPress: () => void;
  selected: boolean;
  /**
   * Takes the place of the filter's own text when given. Either text is cut at 30 characters: one
   * of 31 becomes its first 29 plus an ellipsis.
   */
  displayText?: string;
}

/** One value of a filter as a chip. */
export function FilterSelectorItem({ filter, onPress, selected, displayText }: FilterSelectorItemProps) {
  const { background, content } = themeProvider.colors[selected ? 'selectedContent' : 'availableContent'];
  return (
    <Pressable
      accessibilityRole="button"
      {...pressedState(selected)}
      hitSlop={scale(4)}
      onPress={onPress}
      style={[styles.chip, { backgroundColor: background }]}
    >
      <Text large center numberOfLines={1} adjustsFontSizeToFit color={content}>
        {shorten(displayText ?? valueText(filter), 30)}
      </Text>
    </Pressable>
  );
}

export const CountBadge = ({ count }: { count: number }) => (
  <View style={[styles.badge, { backgroundColor: themeProvider.colors.primaryButton.background }]}>
    <Text bold primaryButton textSize={themeProvider.textSizes.small}>
      {count}
    </Text>
  </View>
);

/**
 * Each radius is given as half the height, 18 for 36 and 11 for 22, which rounds the ends fully;
 * change the two together.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: scale(70),
    height: scale(36),
    borderRadius: scale(18),
    paddingHorizontal: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    width: scale(22),
    height: scale(22),
    borderRadius: scale(11),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
