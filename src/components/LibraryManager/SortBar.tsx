/*
 * Shows a button that flips the sort direction beside a scrolling row of pills, one for each thing
 * to sort by. The parent owns the current value and direction and receives both through
 * handleSort. The bar itself remembers just the order in which values were chosen, and uses it to
 * put recent ones in front.
 */
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, TouchableOpacity, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SortOrderIcon } from '@/ui/icons/SortOrderIcon';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

export type SortDirection = 'ascending' | 'descending';

interface SortBarProps<Value extends string> {
  items: readonly { value: Value; name: string }[];
  sortableValue: Value;
  sortDirection: SortDirection;
  /**
   * Receives the complete pair each time: a pill passes the direction on unchanged, and the
   * direction button passes the value on unchanged.
   */
  handleSort: (value: Value, direction: SortDirection) => void;
}

/** What a list is sorted by, the latest choice first. */
export function SortBar<Value extends string>({
  items,
  sortableValue,
  sortDirection,
  handleSort,
}: SortBarProps<Value>) {
  const pills = useRef<ScrollViewInstance>(null);
  // Latest choice first and without duplicates. It starts from the value at mounting and
  // afterwards grows only through taps on pills, not through a changed prop.
  const [chosen, setChosen] = useState<readonly Value[]>([sortableValue]);
  // Values not chosen yet share one rank behind the chosen ones, and as toSorted is stable they
  // keep the order of the items. With items a, b, c and b chosen, the ranks are 1, 0, 1 and the
  // row reads b, a, c.
  const rankOf = (value: Value) => (chosen.includes(value) ? chosen.indexOf(value) : chosen.length);
  const isDescending = sortDirection === 'descending';

  function choose(value: Value) {
    // Removing the value before putting it in front keeps it unique: choosing b from [a, b] gives
    // [b, a].
    setChosen([value, ...chosen.filter((other) => other !== value)]);
    // The tapped pill moves to the front, which may be out of sight when the row has been
    // scrolled.
    pills.current?.scrollTo({ x: 0 });
    handleSort(value, sortDirection);
  }

  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isDescending ? 'Descending' : 'Ascending'}
        onPress={() => handleSort(sortableValue, isDescending ? 'ascending' : 'descending')}
        style={styles.order}
      >
        <SortOrderIcon order={sortDirection} size={scale(26)} />
      </TouchableOpacity>
      <ScrollView
        ref={pills}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.pills}
      >
        {items
          .toSorted((one, other) => rankOf(one.value) - rankOf(other.value))
          .map(({ value, name }) => (
            <Pill
              key={value}
              name={name}
              isSelected={value === sortableValue}
              onPress={() => choose(value)}
            />
          ))}
      </ScrollView>
    </View>
  );
}

interface PillProps {
  name: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The pill is at least 34 high, and the hit slop of 6 above and below makes that at least 46 to
 * the finger.
 */
function Pill({ name, isSelected, onPress }: PillProps) {
  const { selectedContent, availableContent } = themeProvider.colors;
  const { background, content, border } = isSelected ? selectedContent : availableContent;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...pressedState(isSelected)}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: background, borderColor: border }]}
    >
      <Text medium color={content}>
        {name}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * The direction button follows the screen's scale but never gets smaller than 44, so that it stays
 * easy to hit.
 */
const styles = StyleSheet.create({
  bar: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingLeft: scale(8) },
  order: {
    width: Math.max(44, scale(40)),
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pills: {
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(6),
    paddingVertical: verticalScale(10),
  },
  pill: {
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: scale(14),
    borderWidth: 1,
    borderRadius: 50,
  },
});
