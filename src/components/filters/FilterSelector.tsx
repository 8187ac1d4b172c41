/*
 * Sorts the filters that match the search text into sections by key and gives each section its own
 * share of the selection. Presses are not handled here: both handlers pass straight through to the
 * sections. As memo compares props by reference, a set changed in place brings no new render on
 * its own.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FilterSet } from '@/color/FilterSet';
import { NothingFound } from '@/components/productViews/SearchStatus';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { FilterKeySection } from './FilterKeySection';
import { matchesText, sectionNames, sectionOf, valueText } from './filterKeys';
import type { FilterKeyDetailParams } from './filterParams';

interface FilterSelectorProps extends FilterKeyDetailParams {
  filterSet?: FilterSet;
  /**
   * Wins over the filters of filterSet when given, even if empty.
   */
  availableFilters?: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  /** The value whose change is on its way. */
  filterUpdating?: FilterDescriptor | null;
  searchText?: string;
}

/**
 * The texts of the chosen brands go to each section, which may cut a brand's name off the front of
 * its values.
 */
const isBrand = ({ k }: FilterDescriptor) => ['brand', 'vendor'].includes(k.toLowerCase());

/** All filters of a search, in a section for each key. */
export const FilterSelector = memo(function FilterSelector(props: FilterSelectorProps) {
  const { filterSet, selectedFilters, filterUpdating, searchText = '' } = props;
  const { availableFilters = filterSet?.availableFilters ?? [] } = props;
  const matching = availableFilters.filter((filter) => matchesText(filter, searchText));
  const brandNames = selectedFilters.filter(isBrand).map(valueText);
  // A key needs at least one matching value to get a section; one that has only chosen values is
  // dropped.
  const sections = sectionNames(matching, selectedFilters)
    .map((name) => ({
      name,
      values: matching.filter(({ kt }) => kt?.toLowerCase() === name.toLowerCase()),
    }))
    .filter(({ values }) => values.length > 0);
  // Only a search reports that nothing was found; without a search text, no sections means an
  // empty view.
  if (searchText && sections.length === 0) return <NothingFound />;
  return (
    <View style={styles.sections}>
      {sections.map(({ name, values }) => (
        <FilterKeySection
          key={name}
          filterKey={name}
          availableFilters={values}
          selectedFilters={selectedFilters.filter((filter) => sectionOf(filter) === name)}
          selectedBrandNames={brandNames}
          isUpdating={filterUpdating ? sectionOf(filterUpdating) === name : false}
          titleTransformation={filterSet?.titleTransformation(themeProvider.name) ?? 'capitalize'}
          onToggleFilter={props.onToggleFilter}
          onClearFiltersForKey={props.onClearFiltersForKey}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ sections: { paddingBottom: verticalScale(110) } });
