/*
 * Searches the product libraries, one tab at a time, and makes the product pressed the standard of
 * a part. The term and the tab go into `useLibraryTabs`, whose outcome fills the list and its
 * footer. A press goes to `choose`, which checks the product against the job and then hands the
 * write to the function from `useStandardChoice`. An unsuitable product ends in an alert, and
 * nothing is written.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { FilterHeaderBar } from '@/components/filters/FilterHeaderBar';
import { useDisplayText } from '@/components/productViews/ProductSearchResultItem';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import type { RouteParams } from '@/navigation/RouteParams';
import { isStandardCompatible } from '@/qc/instruments/jobInstrument';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf } from '@/search/SearchOutcome';
import { verticalScale } from '@/theme/scaling';
import { inAppScrollView } from '@/ui/AppScrollView';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { PillBar } from '@/ui/PillBar';
import { ColorRow } from '../../kit/ColorRow';
import { PageContainer } from '../../kit/QCSectionListPage';
import { usePart } from '../usePart';
import { showStandardIncompatibleAlert } from './showStandardIncompatibleAlert';
import { libraryTabs, useLibraryTabs } from './useLibraryTabs';
import { useStandardChoice } from './useStandardChoice';

interface AddProductStandardScreenProps {
  route: { params: RouteParams['AddProductStandard'] };
}

/** Takes the standard of a part from a library. */
export function AddProductStandardScreen({ route: { params } }: AddProductStandardScreenProps) {
  // The job is needed only for the check in `choose`, so the list is shown without waiting for it.
  const job = usePart(params).data?.job;
  // Follows `onSearch`. Typing by itself changes it only when the field becomes empty, so that
  // clearing the text also ends the search.
  const [term, setTerm] = useState('');
  const { tab, setTab, outcome, retry, filterSet, updateFilters } = useLibraryTabs(term);
  const store = useStandardChoice(params.jobStepUUID);

  function choose({ productWithSelectedColor }: ProductSearchResult) {
    // Without the job the product can't be checked, so a press that comes before it has loaded
    // does nothing.
    if (!job) return;
    const { product } = productWithSelectedColor;
    // The batches are those of the colour selected in the result, not of the product as a whole.
    // Without a selected colour they are undefined, and `isStandardCompatible` has to judge that.
    const batches = productWithSelectedColor.selectedColor()?.supported_batches;
    if (!isStandardCompatible(job.measurementMode, batches)) {
      showStandardIncompatibleAlert(job.instrumentFamily);
      return;
    }
    // This screen holds no part of its own for the write: the product is set on the part that the
    // callback receives. The promise isn't awaited, as nothing here depends on its result.
    void store((part, qcStore) =>
      qcStore.updateJobStepProduct({ jobStep: part.with({ colorStandardProduct: product }) }),
    );
  }

  return (
    <PageContainer style={styles.page}>
      <FlatList
        // Each library begins at its top.
        key={tab}
        data={resultsOf(outcome)}
        keyExtractor={({ productWithSelectedColor }) => productWithSelectedColor.product.uuid}
        renderItem={({ item }) => <SearchResultRow result={item} onPress={() => choose(item)} />}
        renderScrollComponent={inAppScrollView}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <View>
            <TextSearchInput
              autoFocus={false}
              placeholder="Enter a name or code to search..."
              initialValue={term}
              onSearch={setTerm}
              onChangeText={(text) => text === '' && setTerm('')}
            />
            <PillBar
              applyTopInset={false}
              routes={libraryTabs}
              activeRoute={tab}
              onRouteChange={({ key }) => setTab(key)}
            />
            <FilterHeaderBar
              hideMoreFilters
              title={<View />}
              filterContext={tab}
              filterSet={filterSet}
              onUpdate={updateFilters}
              loading={outcome.state === 'searching'}
            />
          </View>
        }
        ListFooterComponent={<SearchStatus outcome={outcome} onRetry={retry} />}
      />
    </PageContainer>
  );
}

/**
 * The rows are a component because they call hooks, which a plain `renderItem` function must not
 * do. It also means that each row looks up its own colour and text.
 */
function SearchResultRow({ result, onPress }: { result: ProductSearchResult; onPress: () => void }) {
  const { productWithSelectedColor } = result;
  const { hex } = useProductColor(productWithSelectedColor);
  return (
    <ColorRow
      hex={hex}
      lines={useDisplayText(productWithSelectedColor.product)}
      onPress={onPress}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 0 },
  row: { marginHorizontal: '4%', marginVertical: verticalScale(3), borderRadius: 8 },
});
