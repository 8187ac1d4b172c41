/*
 * Shows the products of the active library as paint families or as a grid of search results.
 * usePaintBrowse chooses between them from the typed text, and the product search is paused while
 * the families show. Its filterSet is still used then, by the filter bar and by the groups alike.
 * A press in either view ends in openProduct.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { FilterBarChooser } from '@/components/filters/FilterBarChooser';
import { strings } from '@/i18n/strings';
import { useListSearch } from '@/navigation/useListSearch';
import { useProductSearch } from '@/search/hooks/useProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeProvider } from '@/theme/themeManager';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { BrowseColorsSearchResults } from './BrowseColorsSearchResults';
import { PaintBrowseGroups } from './PaintBrowseGroups';
import { usePaintBrowse } from './usePaintBrowse';

/** The products of the active library, without a colour to match. */
export function BrowseColorsPage() {
  const navigation = useNavigation();
  const { query, searchField } = useListSearch();
  // Has to come before useProductSearch, which takes the answer as isPaused.
  const showsFamilies = usePaintBrowse({ textSearch: query });
  const { outcome, loadMore, retry, filterSet, setFilterSet } = useProductSearch({
    textTerm: query,
    isPaused: showsFamilies,
  });

  // Counts the view, then navigates. The delta_e of a result is passed on from the grid only; from
  // the families it is undefined.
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

  // Shared by both views, the families adding their title to it. The loading sign is held back
  // there, because the state of a paused search says nothing about the groups.
  const filterBar = {
    filterSet,
    loading: outcome.state === 'searching' && !showsFamilies,
    onUpdate: setFilterSet,
  };
  const paddingTop = useHeaderOverPage();
  const { background } = themeProvider.colors.primary;
  return (
    <View style={[styles.page, { backgroundColor: background, paddingTop }]}>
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
          <BrowseColorsSearchResults
            outcome={outcome}
            onRetry={retry}
            onEndReached={loadMore}
            onSearchResultPress={openProduct}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
