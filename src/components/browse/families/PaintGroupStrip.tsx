/*
 * Draws a group as a heading, a horizontal row of its first products, and its status below. The
 * state comes from the caller, and so do the actions: opening, retrying and pressing a product are
 * only passed on. The row and the status are drawn independently, so placeholders or an error can
 * stand under products that are already there.
 */
import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { BrowseColorsResultItem } from '../BrowseColorsResultItem';
import type { PaintBrowseGroupState } from './PaintGroupLoader';
import { PaintGroupStatus } from './PaintGroupStatus';
import { type PaintGroup, titleOfGroup } from './paintFamilies';
import { keyOfResult } from './paintSearch';

interface PaintGroupStripProps {
  group: PaintGroup;
  state?: PaintBrowseGroupState;
  onOpen: () => void;
  onRetry: () => void;
  onProductPress: (result: ProductSearchResult) => void;
}

/**
 * Given to the tiles and to the placeholders alike, so that the row keeps its measure when
 * products take their place.
 */
const chipWidth = 132;
/**
 * Results beyond these may be loaded, but are not drawn in the strip.
 */
const maxChips = 12;

/** The first paints of a group, in one line. */
export function PaintGroupStrip({ group, state, onOpen, onRetry, onProductPress }: PaintGroupStripProps) {
  const title = titleOfGroup(group.id);
  // A family can be opened in any state. A smaller group needs results or the prospect of more:
  // with no state, or after an empty last page, the heading is disabled and the button is gone.
  // During its first load hasMore is still true, so it can be opened already.
  const canOpen = !('parentId' in group) || Boolean(state?.results.length || state?.hasMore);
  return (
    <View>
      <View style={styles.header}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={title}
          disabled={!canOpen}
          onPress={onOpen}
          style={styles.title}
        >
          <Text primary bold textSize={themeProvider.textSizes.massive}>
            {title}
          </Text>
        </TouchableOpacity>
        {canOpen && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={strings.paint_browse.see_more}
            onPress={onOpen}
            style={[styles.more, { borderColor: themeProvider.colors.primary.border }]}
          >
            <Text primary medium>{`${strings.paint_browse.see_more} ›`}</Text>
          </TouchableOpacity>
        )}
      </View>
      {state && state.results.length > 0 && (
        <FlatList
          horizontal
          data={state.results.slice(0, maxChips)}
          keyExtractor={keyOfResult}
          renderItem={({ item }) => (
            <BrowseColorsResultItem
              compact
              showCollection={false}
              width={chipWidth}
              searchResult={item}
              onPress={() => onProductPress(item)}
            />
          )}
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.chips}
        />
      )}
      <PaintGroupStatus state={state} chipWidth={chipWidth} onRetry={onRetry} />
    </View>
  );
}

/**
 * The chips are padded by 8 and not by 12 like the header, because each tile brings scale(4) of
 * its own; at a scale of one both begin at 12.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  title: { minHeight: 44, justifyContent: 'center', flexShrink: 1 },
  more: { borderWidth: 1, borderRadius: 16, paddingHorizontal: 12, paddingVertical: 6 },
  chips: { paddingHorizontal: 8 },
});
