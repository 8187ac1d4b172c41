/*
 * Lists the matches of one tab below a preview of the color that is searched. One outcome drives
 * the rows, the header and the status in the footer, and a running scan overrides it with a
 * searching state. Custom matches are drawn by a component of their own, while the other rows
 * report their presses to the owner of the list.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FalcrestCustomMatch } from '@/components/productViews/customMatch/FalcrestCustomMatch';
import type { DiagnosedSearch } from '@/components/productViews/matchDiagnostics/diagnoseMatch';
import { ProductSearchResultItem } from '@/components/productViews/ProductSearchResultItem';
import { ScanAndPreview } from '@/components/productViews/ScanAndPreview';
import { ScanningPreview } from '@/components/productViews/ScanningPreview';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import { SearchResultsSkeleton } from '@/components/productViews/skeletons';
import { host } from '@/platform/host';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf } from '@/search/SearchOutcome';
import { isCustomMatch } from '@/search/withRalColor';
import { verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { PagedFlatList } from '@/ui/lists/PagedFlatList';
import { ResultsHeader, ScanHeader } from './SearchResultsSectionHeader';
import { useExactMatchTracking } from './useExactMatchTracking';
import type { MatchSearch } from './useMatchSearch';

interface ColorMatchSearchResultsProps {
  tab: SearchResultTabKeys;
  /**
   * Null while no color is set, although a text may still bring results.
   */
  searchWrapper: ColorWrapper | null;
  /** That of the tab. */
  search: MatchSearch;
  /**
   * Leaves the preview out of the list's header.
   */
  isTextSearchOpen: boolean;
  filterBar?: ReactElement | null;
  /** Under the floating bar. */
  topPadding?: number;
  onResultPress: (result: ProductSearchResult) => void;
  onShowDetails: () => void;
}

/** The colour that is matched, and the products that come close to it. */
export function ColorMatchSearchResults(props: ColorMatchSearchResultsProps) {
  const { search, searchWrapper, isTextSearchOpen, topPadding, onResultPress } = props;
  const { isScanning, hasTerm, retry } = search;
  // Everything below reads this local outcome and not `search.outcome`; mixing the two could show
  // matches of the earlier color beside a running scan.
  const outcome: typeof search.outcome = isScanning ? { state: 'searching' } : search.outcome;
  // Undefined when there is nothing to list. The results header therefore asks for a length: it is
  // shown while searching, and afterwards only with a term and at least one match. With 0 matches
  // just the footer's status is left to tell the outcome.
  const results = resultsOf(outcome);
  // Gets the results after the override, so it is not handed the old matches while a new scan is
  // running.
  useExactMatchTracking(searchWrapper, results);
  // The next page is asked for when the end is less than half a visible length away (0.5). With a
  // `topPadding` the automatic inset is turned off, because both together would push the content
  // down twice. A padding of 0 counts as given, since the test is for undefined. Taps reach the
  // rows even while the keyboard is open, and dragging the list closes it.
  return (
    <PagedFlatList
      // Each tab and each scan begins at the top. A list that goes on may take the end of its new rows for one that it
      // has reported already, and ask for no more.
      key={isScanning ? 'scanning' : props.tab}
      data={results}
      keyExtractor={({ productWithSelectedColor }) => productWithSelectedColor.product.uuid}
      renderItem={({ item }) =>
        isCustomMatch(item) ? (
          <FalcrestCustomMatch searchResult={item} searchWrapper={searchWrapper} allResults={results ?? []} />
        ) : (
          <ResultRow
            result={item}
            searchWrapper={searchWrapper}
            search={search.search}
            onPress={onResultPress}
          />
        )
      }
      ListHeaderComponent={
        <View>
          {!isTextSearchOpen && <Preview {...props} />}
          {(outcome.state === 'searching' || (hasTerm && Boolean(results?.length))) && <ResultsHeader />}
          {props.filterBar}
        </View>
      }
      ListFooterComponent={
        <SearchStatus
          outcome={outcome}
          onRetry={retry}
          waiting={themeManager.useShimmerSkeletons ? <SearchResultsSkeleton /> : undefined}
        />
      }
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      updateCellsBatchingPeriod={50}
      windowSize={5}
      removeClippedSubviews={host.os === 'android'}
      onEndReached={search.loadMore}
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

/**
 * Binds the result to the press, so the list can hand the same `onResultPress` to each row. Being
 * a constant declared below its use, it is read only when the list renders, after the module has
 * loaded.
 */
const ResultRow = ({ result, searchWrapper, search, onPress }: ResultRowProps) => (
  <ProductSearchResultItem
    searchResult={result}
    searchWrapper={searchWrapper}
    search={search}
    onPress={() => onPress(result)}
  />
);

/**
 * Part of the list's header, so it scrolls away with the rows. During a scan the earlier color is
 * not shown and its details cannot be opened from here. Under one theme the details handler is
 * withheld altogether.
 */
const Preview = ({ search, searchWrapper, onShowDetails }: ColorMatchSearchResultsProps) =>
  search.isScanning ? (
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

const styles = StyleSheet.create({ list: { width: '100%' } });
