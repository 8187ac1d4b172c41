/*
 * Shows paint groups on two levels: strips for the families, or for the smaller groups of an open
 * family, and a grid for an open smaller group. usePaintGroups knows what is open and how far each
 * group has loaded; this component draws that and passes presses, retries and the end of the list
 * back to it. The title is built once and scrolls along as the first item of either view.
 */
import type { ReactNode } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import type { FilterSet } from '@/color/FilterSet';
import { strings } from '@/i18n/strings';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { LazyShimmerProvider } from '@/ui/shimmer/LazyShimmerProvider';
import { usePageWidth } from '@/ui/usePageWidth';
import { BrowseColorsResultItem } from './BrowseColorsResultItem';
import { PaintBrowseTitle } from './families/PaintBrowseTitle';
import { PaintGroupStatus } from './families/PaintGroupStatus';
import { PaintGroupStrip } from './families/PaintGroupStrip';
import { PAINT_BROWSE_FAMILIES, PAINT_BROWSE_SUBFAMILIES, titleOfGroup } from './families/paintFamilies';
import { keyOfResult } from './families/paintSearch';
import { usePaintGroups } from './families/usePaintGroups';

interface PaintBrowseGroupsProps {
  /** Null while it loads. */
  filterSet?: FilterSet | null;
  onProductPress: (result: ProductSearchResult) => void;
  topPadding?: number;
  /** Whether the phone makes room for its bars. */
  automaticInsets?: boolean;
  /** Puts the browser's title into a header of the page's own. */
  renderHeader?: (title: ReactNode) => ReactNode;
}

const columns = 3;
/**
 * Used in three places that must agree: the tile width, the padding of the grid, and the negative
 * margin that takes its header back out to the edges.
 */
const margin = 12;

/** Paints by colour family, and by the smaller groups within it. */
export function PaintBrowseGroups({
  filterSet,
  onProductPress,
  topPadding = 0,
  automaticInsets = true,
  renderHeader,
}: PaintBrowseGroupsProps) {
  const { isEnabled, family, subfamily, states, retry, loadMore, open, back } = usePaintGroups(filterSet);
  const width = usePageWidth();
  // Comes after the hooks, which have to run even when nothing is drawn.
  if (!isEnabled) return null;

  // The smaller group wins, as it is the deeper of the two. With neither open the title gets no
  // family and shows the plain heading.
  const openGroup = subfamily ?? family;
  // Only inside a smaller group does the back label name the family it returns to. Otherwise it is
  // undefined, and PaintBrowseTitle falls back to its own default.
  const title = (
    <PaintBrowseTitle
      family={openGroup?.id}
      onBack={back}
      backLabel={subfamily && family && strings.paint_browse.back_to_group({ name: titleOfGroup(family.id) })}
    />
  );
  const header = renderHeader ? renderHeader(title) : title;
  const insets = automaticInsets ? 'automatic' : 'never';

  // The key of the grid is the group's id, so another group gets a new list that starts at its
  // top. Before the group has a state the list is empty and its footer shows placeholders.
  if (subfamily) {
    const state = states.get(subfamily.id);
    // The margins come off first: a page 384 wide gives tiles of (384 - 24) / 3 = 120.
    const tileWidth = (width - 2 * margin) / columns;
    return (
      <LazyShimmerProvider>
        <FlatList
          key={subfamily.id}
          numColumns={columns}
          data={state?.results ?? []}
          keyExtractor={keyOfResult}
          renderItem={({ item }) => (
            <BrowseColorsResultItem
              compact
              showCollection={false}
              width={tileWidth}
              searchResult={item}
              onPress={() => onProductPress(item)}
            />
          )}
          ListHeaderComponent={<View style={styles.gridHeader}>{header}</View>}
          ListFooterComponent={
            <PaintGroupStatus
              isEmptyAtEndOnly
              state={state}
              chipWidth={tileWidth}
              onRetry={() => retry(subfamily)}
            />
          }
          onEndReached={loadMore}
          onEndReachedThreshold={0.5}
          keyboardDismissMode="on-drag"
          contentInsetAdjustmentBehavior={insets}
          contentContainerStyle={[styles.grid, { paddingTop: topPadding }]}
          style={styles.list}
        />
      </LazyShimmerProvider>
    );
  }

  // A family without an entry in the table gives no strips, just the header with its way back. The
  // key below changes with the level, so the scroll position of one is not carried into the other.
  const groups = family ? (PAINT_BROWSE_SUBFAMILIES[family.id] ?? []) : PAINT_BROWSE_FAMILIES;
  return (
    <LazyShimmerProvider>
      <ScrollView
        key={family?.id ?? 'families'}
        keyboardDismissMode="on-drag"
        contentInsetAdjustmentBehavior={insets}
        contentContainerStyle={[styles.strips, { paddingTop: topPadding }]}
        style={styles.list}
      >
        {header}
        {groups.map((group) => (
          <PaintGroupStrip
            key={group.id}
            group={group}
            state={states.get(group.id)}
            onOpen={() => open(group)}
            onRetry={() => retry(group)}
            onProductPress={onProductPress}
          />
        ))}
      </ScrollView>
    </LazyShimmerProvider>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  strips: { paddingBottom: 90 },
  grid: { paddingBottom: 90, paddingHorizontal: margin },
  gridHeader: { marginHorizontal: -margin },
});
