/*
 * Shows the outcome of a product search as a grid of three columns, or SearchStatus as long as
 * there are no results to draw. The list reports its own size, from which the width of the tiles
 * follows. Reaching the end asks the caller for more, and a press hands the result back to it.
 */
import { StyleSheet } from 'react-native';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf, type SearchOutcome } from '@/search/SearchOutcome';
import { scale, verticalScale } from '@/theme/scaling';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { useComponentSize } from '@/ui/useComponentSize';
import { BrowseColorsResultItem } from './BrowseColorsResultItem';

interface BrowseColorsSearchResultsProps {
  outcome: SearchOutcome<readonly ProductSearchResult[]>;
  onRetry: () => void;
  onEndReached: () => unknown;
  onSearchResultPress: (result: ProductSearchResult) => void;
}

const columns = 3;

/** Many colours as a grid of tiles. */
export function BrowseColorsSearchResults({
  outcome,
  onRetry,
  onEndReached,
  onSearchResultPress,
}: BrowseColorsSearchResultsProps) {
  // Called before the early return, since hooks may not be skipped between renders.
  const [size, onLayout] = useComponentSize();
  const searchResults = resultsOf(outcome);
  if (!searchResults?.length) return <SearchStatus outcome={outcome} onRetry={onRetry} />;
  // Undefined until the list has been laid out, and tiles draw nothing until then. The subtracted
  // part is the horizontal padding of styles.content, so the two must change together: with a
  // width of 372 and scale(6) giving 6, a tile gets (372 - 12) / 3 = 120.
  const tileWidth = size ? (size.width - 2 * scale(6)) / columns : undefined;
  return (
    <PagedFlatList
      testID="BrowseColorsSearchResultsList"
      data={searchResults}
      numColumns={columns}
      keyExtractor={({ productWithSelectedColor }) => productWithSelectedColor.product.uuid ?? ''}
      renderItem={({ item }) => (
        <BrowseColorsResultItem
          searchResult={item}
          width={tileWidth}
          onPress={() => onSearchResultPress(item)}
        />
      )}
      onLayout={onLayout}
      initialNumToRender={20}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      keyboardDismissMode="on-drag"
      contentInsetAdjustmentBehavior="automatic"
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, width: '100%' },
  content: { paddingHorizontal: scale(6), paddingBottom: verticalScale(65) },
});
