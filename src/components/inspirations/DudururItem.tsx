/*
 * Draws one inspiration as a square tile that can be pressed: its first image, a spinner over it
 * until loading ends, and a press that opens the product's detail page with the inspiration as its
 * wrapper.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeNavPush } from '@/components/productDetail/useSafeNavPush';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Picture } from '@/ui/Picture';
import type { Inspiration } from './findInspirations';

/** A picture of half the page's width, which leads to its color. */
export function DudururItem({ inspiration }: { inspiration: Inspiration }) {
  const push = useSafeNavPush();
  // Undefined for a product without images; the tile can still be pressed then, but has neither
  // picture nor spinner.
  const address = inspiration.product.images().at(0);
  // Starts as true only with an image, since nothing but the picture's `onLoadEnd` ends the wait.
  const [isLoading, setLoading] = useState(address !== undefined);
  const open = () =>
    push('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { standardWrapper: inspiration, title: 'Inspiration' },
    });
  // The spinner's layer takes no touches, so a press works while the picture is still loading.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={inspiration.product.name() ?? undefined}
      onPress={open}
      style={styles.card}
    >
      {address && (
        <Picture
          address={address}
          resizeMode="cover"
          onLoadEnd={() => setLoading(false)}
          style={styles.picture}
        />
      )}
      {isLoading && (
        <View pointerEvents="none" style={styles.waiting}>
          <ActivityIndicator color={themeProvider.colors.primary.content} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The padding counts as part of the 50 %, so two tiles fill a row exactly.
 */
const styles = StyleSheet.create({
  card: { width: '50%', aspectRatio: 1, padding: scale(4) },
  picture: { flex: 1, width: '100%', borderRadius: scale(4) },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
