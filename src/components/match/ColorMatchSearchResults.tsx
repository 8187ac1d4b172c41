import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { DiagnosedSearch } from '@/components/productViews/matchDiagnostics/diagnoseMatch';
import { ProductSearchResultItem } from '@/components/productViews/ProductSearchResultItem';
import { ScanAndPreview } from '@/components/productViews/ScanAndPreview';
import { ScanningPreview } from '@/components/productViews/ScanningPreview';
import { SearchResultsSkeleton } from '@/components/productViews/skeletons';
import { host } from '@/platform/host';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { getSearchResult } from '@/search/searchResultCache';
import { verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { NoSearchResults } from './NoSearchResults';
import { ResultsHeader, ScanHeader } from './SearchResultsSectionHeader';
import { useExactMatchTracking } from './useExactMatchTracking';

interface ColorMatchSearchResultsProps {
  tab: SearchResultTabKeys;
  /** Uuids; null until the tab has searched. */
  resultIds: readonly string[] | null;
  searchWrapper: ColorWrapper | null;
  /** That of the tab. */
  search?: DiagnosedSearch;
  /** Whether a colour or a text was asked for. */
  hasTerm: boolean;
  isLoading: boolean;
  isScanning: boolean;
  isTextSearchOpen: boolean;
  filterBar?: ReactElement | null;
  /** Under the floating bar. */
  topPadding?: number;
  onEndReached: () => unknown;
  onResultPress: (result: ProductSearchResult) => void;
  onShowDetails: () => void;
}

/** The colour that is matched, and the products that come close to it. */
export function ColorMatchSearchResults(props: ColorMatchSearchResultsProps) {
  const { resultIds, searchWrapper, isTextSearchOpen, topPadding, onResultPress } = props;
  const results = resultIds?.flatMap((id) => getSearchResult(id) ?? []);
  useExactMatchTracking(searchWrapper, resultIds);
  return (
    <PagedFlatList
      // Each tab and each scan begins at the top. A list that goes on may take the end of its new rows for one that it
      // has reported already, and ask for no more.
      key={props.isScanning ? 'scanning' : props.tab}
      data={results}
      keyExtractor={({ productWithSelectedColor }) => productWithSelectedColor.product.uuid}
      renderItem={({ item }) => (
        <ResultRow
          result={item}
          searchWrapper={searchWrapper}
          search={props.search}
          onPress={onResultPress}
        />
      )}
      ListHeaderComponent={
        <View>
          {!isTextSearchOpen && <Preview {...props} />}
          {(props.isLoading || (props.hasTerm && Boolean(results?.length))) && <ResultsHeader />}
          {props.filterBar}
        </View>
      }
      ListFooterComponent={<Status {...props} isEmpty={results?.length === 0} />}
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      updateCellsBatchingPeriod={50}
      windowSize={5}
      removeClippedSubviews={host.os === 'android'}
      onEndReached={props.onEndReached}
      onEndReachedThreshold={0.5}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentInsetAdjustmentBehavior={topPadding === undefined ? 'automatic' : 'never'}
      contentContainerStyle={{ paddingTop: topPadding ?? 0, paddingBottom: verticalScale(65) }}
      style={styles.list}
    />
  );
}

interface ResultRowProps {
  result: ProductSearchResult;
  searchWrapper: ColorWrapper | null;
  search?: DiagnosedSearch;
  onPress: (result: ProductSearchResult) => void;
}

const ResultRow = ({ result, searchWrapper, search, onPress }: ResultRowProps) => (
  <ProductSearchResultItem
    searchResult={result}
    searchWrapper={searchWrapper}
    search={search}
    onPress={() => onPress(result)}
  />
);

const Preview = ({ isScanning, searchWrapper, onShowDetails }: ColorMatchSearchResultsProps) =>
  isScanning ? (
    <ScanningPreview />
  ) : (
    <>
      <ScanHeader searchWrapper={searchWrapper} />
      <ScanAndPreview
        productForSearch={searchWrapper}
        handleShowDetails={themeManager.isPelmont ? undefined : onShowDetails}
      />
    </>
  );

function Status({
  isLoading,
  isScanning,
  hasTerm,
  isEmpty,
}: ColorMatchSearchResultsProps & { isEmpty: boolean }) {
  if (isLoading || isScanning) {
    return themeManager.useShimmerSkeletons ? (
      <SearchResultsSkeleton />
    ) : (
      <View style={styles.waiting}>
        <ActivityIndicator color={themeProvider.colors.primary.content} />
      </View>
    );
  }
  return isEmpty && hasTerm ? <NoSearchResults /> : null;
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  waiting: { width: '100%', height: verticalScale(120), alignItems: 'center', justifyContent: 'center' },
});
