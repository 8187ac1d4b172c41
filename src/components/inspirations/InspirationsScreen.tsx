/*
 * Shows a paged grid of inspirations in two columns, for a color from the route or from a scan.
 * The wrapper and the selected filters feed `useInspirations`, which asks anew when either
 * changes. The on-screen button and the device's own button share the same scan steps, and these
 * replace the wrapper at the end of a scan.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FilterBarChooser } from '@/components/filters/FilterBarChooser';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { useLibraryFilters } from '@/search/hooks/useLibraryFilters';
import { ProductManager } from '@/search/packages/ProductManager';
import { resultsOf } from '@/search/SearchOutcome';
import { scale, verticalScale } from '@/theme/scaling';
import { LoadMoreFlatList } from '@/ui/lists/LoadMoreFlatList';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { DudururItem } from './DudururItem';
import { useInspirations } from './useInspirations';

/**
 * Kept outside the component, so the hook receives the same function at each render.
 */
const loadFilters = () =>
  ProductManager.fetchAllFilters({ isInspirationFilterSet: true, online_mode: 'online' });

/** Pictures of rooms, for a color that was brought along or is scanned here. */
export function InspirationsScreen() {
  // Serves as the starting value only; a later change of the parameter does not replace the color
  // that is held in the state.
  const broughtWrapper = useNavigationParam<ColorWrapper>('searchWrapper');
  const [wrapper, setWrapper] = useState(broughtWrapper);
  const [isScanning, setScanning] = useState(false);
  const { filterSet, setFilterSet } = useLibraryFilters('inspirations', loadFilters);
  // Pictures can be had without filters too.
  const filters = filterSet === null ? undefined : (filterSet?.selectedFilters ?? []);
  // A `filterSet` of null leaves the filters undefined and holds the search back, while an
  // undefined one counts as an empty list and lets it run.
  const { outcome, loadMore, retry } = useInspirations({ wrapper, filters, limit: 20 });

  // Called without an argument after a failed scan: that clears the wrapper, and pictures for any
  // color follow instead of those for the earlier one.
  const finishScan = (scanned?: ColorWrapper) => {
    setScanning(false);
    setWrapper(scanned);
  };
  const scanSteps = {
    onScanStarted: () => setScanning(true),
    onScan: (reading: ColorReading) => finishScan(reading.asWrapper()),
    onScanError: () => finishScan(),
  };
  useDeviceButtonScanning(scanSteps);

  // The pictures of the earlier color disappear as soon as a scan starts. The empty component is
  // left out as well, so the button alone shows that something is going on.
  const shown = isScanning ? [] : resultsOf(outcome);
  return (
    <OuterWrapper withHeaderInset>
      {filterSet && <FilterBarChooser hideMoreFilters filterSet={filterSet} onUpdate={setFilterSet} />}
      <TriScanButton {...scanSteps} noTabBar showDeviceIcon={false} loading={isScanning} />
      <LoadMoreFlatList
        data={shown}
        numColumns={2}
        keyExtractor={({ product }) => product.uuid}
        renderItem={({ item }) => <DudururItem inspiration={item} />}
        loadMore={loadMore}
        ListEmptyComponent={isScanning ? undefined : <SearchStatus outcome={outcome} onRetry={retry} />}
        contentContainerStyle={styles.grid}
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  // The scan button lies over the end of the grid.
  grid: { paddingHorizontal: scale(10), paddingTop: scale(6), paddingBottom: verticalScale(120) },
});
