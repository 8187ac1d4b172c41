/*
 * Draws the chips of the filter bar: one for a filter, which shows whether it is on and whether
 * its change is under way, and a plain one with a text of its own. Both share a frame that sets
 * shape, colours and touch area. Nothing is remembered here; the filter's chip asks the set at
 * each render whether it is selected.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { pressedState } from '@/ui/pressedState';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';

const colorsOf = (isSelected: boolean) =>
  themeProvider.colors[isSelected ? 'selectedContent' : 'availableContent'];

interface FilterItemProps extends TouchableOpacityProps {
  selected?: boolean;
}

/** The frame of a chip in the bar of quick filters. */
function FilterItem({ selected = false, style, ...props }: FilterItemProps) {
  const { background, border } = colorsOf(selected);
  // The given props come after the defaults and can replace them, but style is taken out first and
  // goes last in the list, so it adds to the chip's look. The slop makes a chip of height 30 take
  // touches over 44: 7 + 30 + 7.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...pressedState(selected)}
      hitSlop={{ top: scale(7), bottom: scale(7) }}
      {...props}
      style={[
        getShadowedCardStyle(),
        styles.chip,
        { backgroundColor: background, borderColor: border },
        style,
      ]}
    />
  );
}

interface FilterBarItemProps {
  filter: FilterDescriptor;
  filterSet: FilterSet;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Draws the spinner only; blocking presses is left to disabled.
   */
  loading?: boolean;
}

export function FilterBarItem({ filter, filterSet, onPress, disabled, loading }: FilterBarItemProps) {
  const selected = filterSet.isFilterSelected(filter);
  const { background, content } = colorsOf(selected);
  return (
    <FilterItem selected={selected} disabled={disabled} onPress={onPress}>
      {/* The hidden label keeps the chip's width. */}
      <Text medium color={loading ? background : content}>
        {filter.vt}
      </Text>
      {loading && <ActivityIndicator size="small" color={content} style={StyleSheet.absoluteFill} />}
    </FilterItem>
  );
}

/**
 * Wears the colours of an unselected chip at all times.
 */
export const SimpleFilterBarItem = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <FilterItem onPress={onPress}>
    <Text medium color={colorsOf(false).content}>
      {children}
    </Text>
  </FilterItem>
);

const styles = StyleSheet.create({
  chip: {
    height: scale(30),
    borderRadius: scale(15),
    borderWidth: 1,
    paddingHorizontal: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
