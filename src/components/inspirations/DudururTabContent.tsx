/*
 * Shows a single page of inspirations for the given color as a wrapping grid. As long as there are
 * none to show, the search status stands in their place and offers a retry.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import { resultsOf } from '@/search/SearchOutcome';
import { scale, verticalScale } from '@/theme/scaling';
import { DudururItem } from './DudururItem';
import { useInspirations } from './useInspirations';

/**
 * Empty rather than undefined: `useInspirations` holds its search back until the filters are
 * known, and here there are none to wait for.
 */
const noFilters: FilterDescriptor[] = [];

/** A few pictures with the color of a page. */
export function DudururTabContent({ standardWrapper }: { standardWrapper?: ColorWrapper | null }) {
  // `loadMore` is not taken, so it stays at the first 10. A null wrapper does not stop the search;
  // it then asks for any color.
  const { outcome, retry } = useInspirations({ wrapper: standardWrapper, filters: noFilters, limit: 10 });
  const inspirations = resultsOf(outcome);
  if (!inspirations?.length) {
    return (
      <View style={styles.status}>
        <SearchStatus outcome={outcome} onRetry={retry} />
      </View>
    );
  }
  return (
    <View style={styles.cards}>
      {inspirations.map((inspiration) => (
        <DudururItem key={inspiration.product.uuid} inspiration={inspiration} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  status: { marginTop: verticalScale(100) },
  cards: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: scale(10), paddingTop: scale(6) },
});
