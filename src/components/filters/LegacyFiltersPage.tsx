/*
 * Lets the user search, toggle, reset and apply the values of one filter set on a single page.
 * Toggles and resets go through useFilterChanges, which supplies the current set, the lists to
 * draw and the flags for work in progress. The list that opened the page hears of the result
 * through onUpdate when the user applies.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FilterButtons } from './FilterButtons';
import { FilterLoadingOverlay } from './FilterLoadingOverlay';
import { FilterSelector } from './FilterSelector';
import type { FilterPageParams } from './filterParams';
import { SearchBar } from './SearchBar';
import { toggleKeepingCollection } from './toggleCollection';
import { toggledSelection, useFilterChanges } from './useFilterChanges';

interface FiltersPageProps extends FilterPageParams {
  filterSet: FilterSet;
}

/**
 * The reset needs to know whether the subscription is searched online, so that is awaited first.
 * An edition's default filters come last, since they are put on a set that has already been reset;
 * editions without any skip that step.
 */
async function resetToDefaults(filterSet: FilterSet): Promise<void> {
  const [, isOnline] = await onlineModeForSub();
  await filterSet.reset(isOnline);
  await themeProvider.options.defaultFilters?.(filterSet as ProductFilterSet);
}

/** The filters page of the editions with one library: no choice of a package, and filters that are never without one. */
export function LegacyFiltersPage({ filterSet, onUpdate }: FiltersPageProps) {
  const navigation = useNavigation();
  const changes = useFilterChanges(filterSet);
  const [searchText, setSearchText] = useState('');
  const { filterUpdating, isResetting } = changes;

  const reset = () => void changes.reset(resetToDefaults);
  // Gives the effect below a function that calls the reset of the latest render, without making
  // reset a dependency.
  const onHeaderClear = useEffectEvent(reset);
  // The header button lies outside this component, so its handler travels in the route's
  // parameters. Setting it again on every render would update the parameters each time and so draw
  // the page again.
  useEffect(() => navigation.setParams({ handleClear: () => onHeaderClear() }), [navigation]);

  // The hook receives the filter, the selection as it will be after the toggle, and the step that
  // changes a set. toggleKeepingCollection may return nothing to run, hence the optional call.
  const toggle = (filter: FilterDescriptor) =>
    changes.change(filter, toggledSelection(filter), (set) => toggleKeepingCollection(set, filter)?.());

  async function apply() {
    // Toggles may still be running when the button is pressed; without this wait the list would be
    // told of a selection that is not finished. The set is read from changes after that, and
    // leaving the page comes last.
    await changes.waitForPending();
    onUpdate?.(changes.filterSet);
    goBackIfInFront(navigation);
  }

  // During a reset the search bar and the selector are taken away, while the buttons stay. The
  // search text lives in the page's state, so it outlasts this and is handed to the new search bar
  // as its initial value.
  return (
    <View style={[styles.page, { backgroundColor: themeProvider.colors.primary.background }]}>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {!isResetting && (
          <>
            <SearchBar searchText={searchText} onChangeText={setSearchText} />
            <FilterSelector
              filterSet={changes.filterSet}
              availableFilters={changes.availableFilters}
              selectedFilters={changes.selectedFilters}
              filterUpdating={filterUpdating}
              searchText={searchText}
              onToggleFilter={toggle}
            />
          </>
        )}
      </AppScrollView>
      <FilterButtons handleReset={reset} isResetting={isResetting} handleApply={() => void apply()} />
      {(filterUpdating || isResetting) && <FilterLoadingOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { paddingBottom: verticalScale(228) } });
