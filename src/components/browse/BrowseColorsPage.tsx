import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import type { FilterSet } from '@/color/FilterSet';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { FilterBarChooser } from '@/components/filters/FilterBarChooser';
import { strings } from '@/i18n/strings';
import { useListSearch } from '@/navigation/useListSearch';
import { useFilters } from '@/search/hooks/useFilters';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeProvider } from '@/theme/themeManager';
import { BrowseColorsSearchResults } from './BrowseColorsSearchResults';
import { PaintBrowseGroups } from './PaintBrowseGroups';
import { useBrowsedProducts } from './useBrowsedProducts';
import { usePaintBrowse } from './usePaintBrowse';

/** The products of the active library, without a colour to match. */
export function BrowseColorsPage() {
  const navigation = useNavigation();
  const { query, searchField } = useListSearch();
  const { filterSet, setFilterSet } = useFilters();
  const showsFamilies = usePaintBrowse({ textSearch: query });
  const { results, loadMore } = useBrowsedProducts({ filterSet, text: query, isPaused: showsFamilies });

  function openProduct({ productWithSelectedColor, delta_e }: ProductSearchResult) {
    appTracker.productViewed(productWithSelectedColor.product);
    storeActions.incrementSessionProductViewCount();
    navigation.navigate('ProductDetail', {
      screen: 'ProductDetailMain',
      params: {
        standardWrapper: productWithSelectedColor,
        title: strings.products.details_section_header,
        delta_e: showsFamilies ? undefined : delta_e,
      },
    });
  }

  const filterBar = {
    filterSet,
    loading: results === undefined && !showsFamilies,
    // The bar changes a set in place; only a copy counts as another choice.
    onUpdate: (changed: FilterSet) => setFilterSet(changed.clone() as ProductFilterSet),
  };
  const { background, content } = themeProvider.colors.primary;
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      {searchField}
      {showsFamilies ? (
        <PaintBrowseGroups
          filterSet={filterSet}
          onProductPress={openProduct}
          renderHeader={(title) => <FilterBarChooser {...filterBar} title={title} />}
        />
      ) : (
        <>
          <FilterBarChooser {...filterBar} />
          {results ? (
            <BrowseColorsSearchResults
              searchResults={results}
              onEndReached={loadMore}
              onSearchResultPress={openProduct}
            />
          ) : (
            <ActivityIndicator color={content} style={styles.waiting} />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, waiting: { flex: 1 } });
