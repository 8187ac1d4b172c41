/*
 * Shows a row of harmony chips, a filter bar and, below them, the products that match the chosen
 * harmony of one color. The chosen harmony and the filters are state of the inner component; both
 * go into useCombinations, whose outcome decides between spinner, failure notice, empty notice and
 * rows. The outer component waits until there is both a color and a filter set, so the inner one
 * can take them as given.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useFilterSet } from '@/app/hooks/storeHooks';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterSet } from '@/color/FilterSet';
import { FilterBarChooser } from '@/components/filters/FilterBarChooser';
import { useOpenFilters } from '@/components/filters/useOpenFilters';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { Productflair } from '@/components/productViews/Productflair';
import { useDisplayText } from '@/components/productViews/ProductSearchResultItem';
import { resultsOf } from '@/search/SearchOutcome';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import type { FoundProduct } from '../similar/findProducts';
import { useOpenFoundProduct } from '../useOpenFoundProduct';
import { CoordTypes } from './coordTypes';
import { NoRelatedColors } from './NoRelatedColors';
import { RelatedColorItem } from './RelatedColorItem';
import { TypeChips } from './TypeChips';
import { useCombinations } from './useCombinations';

const filterContext = 'combinations';

/** Products in harmony with a color, as far as the filters let them through. */
export function ColorCombos({ wrapper }: { wrapper?: ColorWrapper | null }) {
  const filterSet = useFilterSet();
  // The set seeds the state of Combinations, so that component must not mount before the set is
  // there.
  return wrapper && filterSet ? <Combinations wrapper={wrapper} initialFilters={filterSet} /> : null;
}

interface CombinationsProps {
  wrapper: ColorWrapper;
  /**
   * Read at the first render only; a later set from the store does not replace the one held in
   * state.
   */
  initialFilters: FilterSet;
}

function Combinations({ wrapper, initialFilters }: CombinationsProps) {
  const [type, setType] = useState(CoordTypes[0]);
  // The bar changes the set itself, so only a new holder shows that something is new.
  const [{ filterSet }, hold] = useState({ filterSet: initialFilters });
  const onUpdate = (changed: FilterSet) => hold({ filterSet: changed });
  const openFilters = useOpenFilters(filterContext);
  const open = useOpenFoundProduct();
  // The selected filters are read anew on each render and compared by content in useCombinations,
  // so a set that was changed in place still leads to a new search.
  const { outcome, retry } = useCombinations(wrapper, type, filterSet.selectedFilters);
  const colors = resultsOf(outcome);
  return (
    <>
      <TypeChips types={CoordTypes} selectedType={type} setSelectedType={setType} />
      <FilterBarChooser
        filterSet={filterSet}
        onUpdate={onUpdate}
        filterContext={filterContext}
        handleMoreFilters={() => openFilters({ filterSet, onUpdate, hideMoreFilters: true })}
      />
      <SectionHeader title={type.label} />
      {outcome.state === 'searching' && (
        <ActivityIndicator color={themeProvider.colors.primary.content} style={styles.waiting} />
      )}
      {outcome.state === 'failed' && <FailureNotice error={outcome.error} onRetry={retry} />}
      {colors?.length === 0 && <NoRelatedColors />}
      {colors?.map((color) => (
        <Combination key={color.product.uuid} color={color} onPress={() => open(color)} />
      ))}
    </>
  );
}

/**
 * A component of its own because useDisplayText is a hook: called in the loop of Combinations, it
 * would run a different number of times whenever the number of results changes.
 */
const Combination = ({ color, onPress }: { color: FoundProduct; onPress: () => void }) => (
  <RelatedColorItem color={color} lines={useDisplayText(color.product)} onPress={onPress}>
    <Productflair wrapper={color} />
  </RelatedColorItem>
);

const styles = StyleSheet.create({ waiting: { paddingVertical: verticalScale(48) } });
