/*
 * Wraps the shared filter chooser for the match page and settles which of its extras the edition
 * and the tab allow. Filters and their updates pass straight through from the search, so this bar
 * holds no state. The edition flags are read once when the module loads, while the tab and the
 * state of the search are looked at on each render.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { FilterBarChooser } from '@/components/filters/FilterBarChooser';
import { verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { hasFloatingTabBar } from './floatingTabs';
import type { MatchSearch } from './useMatchSearch';

const { isColorZephor, isNorvette, isQuilletColor, isKelvor, isPelmont } = themeManager;

const offersMoreFilters = isColorZephor || isNorvette || isQuilletColor || isKelvor;

interface MatchFilterBarProps {
  search: MatchSearch;
  activeSearchTab: SearchResultTabKeys;
  /** In place of the one above results. */
  title?: ReactNode;
}

/** The filters of the active tab. */
export function MatchFilterBar({ search, activeSearchTab, title }: MatchFilterBarProps) {
  const { filterSet, updateFilters, outcome, showsPaintFamilies } = search;
  // The bar counts as loading during a search only when results are shown, not paint families.
  // More filters need both an edition that offers them and the default tab, so with isNorvette
  // they vanish on the RAL tab.
  return (
    <View style={barStyle()}>
      <FilterBarChooser
        filterSet={filterSet}
        title={title}
        onUpdate={updateFilters}
        loading={outcome.state === 'searching' && !showsPaintFamilies}
        hideMoreFilters={!offersMoreFilters || activeSearchTab !== SearchResultTabKeys.default}
        filterContext={activeSearchTab}
        countCategoryFilters={isNorvette}
        showSearchButton={hasFloatingTabBar}
      />
    </View>
  );
}

/**
 * isPelmont is tested first and gets a lower bar, 42 instead of 48 before scaling.
 */
function barStyle(): ViewStyle {
  if (isPelmont) return styles.pelmont;
  return isColorZephor ? styles.belowSpace : styles.bar;
}

const bar: ViewStyle = { minHeight: verticalScale(48), justifyContent: 'center' };

const styles = StyleSheet.create({
  bar,
  belowSpace: { ...bar, marginTop: verticalScale(6) },
  pelmont: { minHeight: verticalScale(42), alignItems: 'flex-start' },
});
