/*
 * Lays the quick filters of a result list out as a scrolling row of chips, led by a button to the
 * filters page. A press on a chip runs the change that toggleKeepingCollection prepares, blocks
 * the chips meanwhile, and hands the set up through onUpdate once the change is through. Which
 * chips are on is read from the set itself at each render; the bar only remembers the filter whose
 * change is on its way.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { FilterBarItem, SimpleFilterBarItem } from './FilterItem';
import { quickFiltersOf } from './quickFilters';
import { toggleKeepingCollection } from './toggleCollection';
import { useOpenFilters } from './useOpenFilters';

export interface FilterBarProps {
  /** Missing while the list loads. */
  filterSet?: FilterSet | null;
  /** Gets the same set, changed. */
  onUpdate: (filterSet: FilterSet) => void;
  /** The list is busy. */
  loading?: boolean;
  /**
   * Takes away the leading button only; the single chip shown when there are no quick filters
   * stays.
   */
  hideMoreFilters?: boolean;
  /** Tells the lists apart that open the filters page. */
  filterContext?: string;
  /**
   * Comes after the bar's own style, so its values win.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Goes in place of the way to the filters page. */
  handleMoreFilters?: () => void;
}

/** A row of chips, which toggle the most useful filters in place. */
export function FilterBar(props: FilterBarProps) {
  const { filterSet, onUpdate, loading: isListBusy, hideMoreFilters, containerStyle } = props;
  // One filter at a time: it marks the chip that spins, and while it is set no filter chip can be
  // pressed.
  const [toggling, setToggling] = useState<FilterDescriptor | null>(null);
  const openFilters = useOpenFilters(props.filterContext);
  // Must stay below the hooks, which have to run in the same order at each render, with or without
  // a set.
  if (!filterSet) return null;
  const filters = quickFiltersOf(filterSet);
  // In this edition an empty row disappears; in the others one chip remains that leads to the
  // filters page.
  if (themeManager.isPelmont && filters.length === 0) return null;

  async function toggle(set: FilterSet, filter: FilterDescriptor) {
    // Without a change to run, the press ends here: no spinner, no onUpdate.
    const change = toggleKeepingCollection(set, filter);
    if (!change) return;
    setToggling(filter);
    try {
      await change();
    } catch {
      // The chips show what still holds.
      return;
    } finally {
      // Runs after the return in the catch too, so a failed change frees the chips but never
      // reaches onUpdate.
      setToggling(null);
    }
    onUpdate(set);
  }

  const showFilters = () => openFilters({ filterSet, onUpdate });
  const isBusy = isListBusy || toggling !== null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.bar, containerStyle]}
      contentContainerStyle={styles.chips}
    >
      {!hideMoreFilters && filters.length > 0 && (
        <MoreFiltersHeader onPress={props.handleMoreFilters ?? showFilters} />
      )}
      {filters.map((filter) => (
        <FilterBarItem
          key={`${filter.k}::${filter.v}`}
          filter={filter}
          filterSet={filterSet}
          disabled={isBusy}
          loading={toggling?.k === filter.k && toggling.v === filter.v}
          onPress={() => void toggle(filterSet, filter)}
        />
      ))}
      {filters.length === 0 && (
        <SimpleFilterBarItem onPress={showFilters}>{strings.user_profile.change_package}</SimpleFilterBarItem>
      )}
    </ScrollView>
  );
}

export const MoreFiltersHeader = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} hitSlop={scale(8)} style={styles.more}>
    <FontAwesome name="sliders" size={scale(14)} color={themeProvider.colors.primary.content} />
    <Text primary medium>
      {strings.product_search.more_filters}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  // A long list below would squeeze it.
  bar: { maxHeight: scale(72), flexGrow: 0, flexShrink: 0 },
  chips: { alignItems: 'center', gap: scale(8), paddingHorizontal: scale(12), paddingVertical: scale(6) },
  more: { flexDirection: 'row', alignItems: 'center', gap: scale(6), paddingRight: scale(4) },
});
