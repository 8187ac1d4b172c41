/*
 * Shows a search field, a map and a list that share one selection, kept by useNearbyStores. A
 * search moves the position, which brings other stores to both views. Choosing a marker also
 * scrolls the list, while choosing a row only changes the selection, which the map then follows.
 * While there are no stores, SearchStatus takes the place of the list and reports the outcome.
 */
import { useRef } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { SearchStatus } from '@/components/productViews/SearchStatus';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { StoreCell } from './StoreCell';
import { StoreMap } from './StoreMap';
import type { NearbyStore } from './storeService';
import { useNearbyStores } from './useNearbyStores';

/** The stores near the user, on a map and as a list. */
export function POStoreFinder() {
  const { position, userPosition, outcome, retry, stores, selectedIndex, search, select } = useNearbyStores();
  const list = useRef<FlatList<NearbyStore>>(null);
  // Stands before the early return because hooks must run in the same order on every render.
  const paddingBottom = useRoomBelow(0);
  // There is no position until the phone was located, the fallback was taken or a search found a
  // place.
  if (!position) return <PageLoadingView />;

  // The list shows the same stores in the same order as the map, so a marker's index is also its
  // row's.
  function selectOnMap(index: number) {
    select(index);
    list.current?.scrollToIndex({ index });
  }

  // The selection isn't part of the data, so extraData is what makes the list draw its rows again
  // when it changes. If row 12 wasn't measured yet and the mean height is 110, the list goes to
  // offset 1320, which is close to the row but not exact.
  return (
    <OuterWrapper withHeaderInset>
      <TextSearchInput
        autoFocus={false}
        placeholder={strings.pelmont.search_by_city_or_zip}
        onSearch={(term) => void search(term)}
      />
      <StoreMap
        position={position}
        userPosition={userPosition}
        stores={stores}
        selectedIndex={selectedIndex}
        onSelect={selectOnMap}
        style={styles.map}
      />
      {stores.length === 0 ? (
        <ScrollView style={styles.list}>
          <SearchStatus outcome={outcome} onRetry={retry} waiting={<FetchingLocations />} />
        </ScrollView>
      ) : (
        <FlatList
          // Another place begins with its first store.
          key={`${position.latitude} ${position.longitude}`}
          ref={list}
          data={stores}
          keyExtractor={({ store }) => store.id}
          renderItem={({ item, index }) => (
            <StoreCell store={item} selected={index === selectedIndex} onPress={() => select(index)} />
          )}
          extraData={selectedIndex}
          // Rows are as high as their addresses; one that wasn't drawn yet is reached by their mean.
          onScrollToIndexFailed={({ index, averageItemLength }) =>
            list.current?.scrollToOffset({ offset: index * averageItemLength })
          }
          style={styles.list}
          contentContainerStyle={{ paddingBottom }}
        />
      )}
    </OuterWrapper>
  );
}

const FetchingLocations = () => (
  <View style={styles.loading}>
    <Text large primary>
      Fetching Locations...
    </Text>
    <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
  </View>
);

/**
 * Map and list share the height left under the search field 0.8 to 1: of 900 points the map gets
 * 400 and the list 500.
 */
const styles = StyleSheet.create({
  map: { flex: 0.8 },
  list: { flex: 1 },
  loading: { alignItems: 'center', paddingVertical: verticalScale(48), gap: verticalScale(12) },
});
