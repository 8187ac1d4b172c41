/*
 * Lays products out as a horizontal strip of cards, with a waiting view until the first of them is
 * known. Unknown entries among known ones appear as blank cards. A press goes to the caller's
 * onPress or, without one, to the function from useOpenFoundProduct.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { SimilarColorItemsSkeleton } from '@/components/productViews/skeletons';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { LazyShimmerProvider } from '@/ui/shimmer/LazyShimmerProvider';
import { useOpenFoundProduct } from '../useOpenFoundProduct';
import type { FoundProduct } from './findProducts';
import { cardSize, SimilarColorItem } from './SimilarColorItem';

interface SimilarColorsProps {
  /** Null for each that is not known yet. */
  colors: readonly (FoundProduct | null)[];
  showBrands?: boolean;
  loading?: boolean;
  /** In place of a page above the current one. */
  onPress?(wrapper: FoundProduct): void;
}

/** A strip of products, each in its own color. */
export function SimilarColors({ colors, showBrands = false, loading = false, onPress }: SimilarColorsProps) {
  // Called even if onPress is given, and before the early return, because hooks must run in the
  // same order on each render.
  const open = useOpenFoundProduct();
  // The length is checked because every is true for an empty list, which should show one blank
  // card and not wait forever. [null, null] waits; [found, null] does not.
  const isWaiting = loading || (colors.length > 0 && colors.every((color) => color === null));
  if (isWaiting) return <Waiting />;
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={colors.length > 0 ? colors : [null]}
      keyExtractor={(color, index) => color?.product.uuid ?? String(index)}
      renderItem={({ item }) => (
        <SimilarColorItem wrapper={item} showBrand={showBrands} onPress={onPress ?? open} />
      )}
      contentContainerStyle={styles.strip}
    />
  );
}

const Waiting = () =>
  themeManager.useShimmerSkeletons ? (
    <View style={styles.strip}>
      <LazyShimmerProvider>
        <SimilarColorItemsSkeleton />
      </LazyShimmerProvider>
    </View>
  ) : (
    <View style={styles.waiting}>
      <ActivityIndicator color={themeProvider.colors.primary.content} />
    </View>
  );

/**
 * The waiting height is a card plus the strip's padding: 120 + 2 × 8 = 136 before scaling.
 */
const styles = StyleSheet.create({
  strip: { gap: scale(8), paddingHorizontal: scale(12), paddingVertical: verticalScale(8) },
  waiting: { height: cardSize.height + verticalScale(16), justifyContent: 'center' },
});
