/*
 * Draws a column of cards, one for each entry: a pressable card in the product's color, or a card
 * with a spinner while the entry is null. Both kinds share one style, so a card has the same
 * minimum height before and after its product arrives.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { extractProductNameAndCode } from '@/color/items/extractProductNameAndCode';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { PelmontBoldCodeText } from '../header/PelmontBoldCodeText';
import type { FoundProduct } from '../similar/findProducts';
import { useOpenFoundProduct } from '../useOpenFoundProduct';

/** Products below one another, each in its own color; null for each that is still looked for. */
export function CoordinatingColors({ colors }: { colors: readonly (FoundProduct | null)[] }) {
  const open = useOpenFoundProduct();
  // A found product is keyed by its uuid, so the list must not hold a product twice. When it
  // arrives the key changes from the index to the uuid, and a new card replaces the spinner.
  return colors.map((wrapper, index) =>
    wrapper ? (
      <ColorCard key={wrapper.product.uuid} wrapper={wrapper} onPress={() => open(wrapper)} />
    ) : (
      // The others keep their places.
      // biome-ignore lint/suspicious/noArrayIndexKey: see above
      <View key={index} style={[styles.card, { backgroundColor: themeProvider.colors.card.background }]}>
        <ActivityIndicator color={themeProvider.colors.card.content} />
      </View>
    ),
  );
}

/**
 * Separate from the list because useProductColor is a hook and is needed once for each product.
 */
function ColorCard({ wrapper, onPress }: { wrapper: FoundProduct; onPress(): void }) {
  const { hex, conHex } = useProductColor(wrapper);
  const [name, code] = extractProductNameAndCode(wrapper);
  const { huge, medium } = themeProvider.textSizes;
  // Without a name the code is all there is to read, so it takes the huge size instead of the
  // medium one.
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.card, { backgroundColor: hex }]}>
      {name && (
        <Text huge center fontWeight="normal" color={conHex}>
          {name}
        </Text>
      )}
      <PelmontBoldCodeText code={code} color={conHex} fontSize={name ? medium : huge} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    minHeight: verticalScale(80),
    alignItems: 'center',
    justifyContent: 'center',
    padding: scale(12),
  },
});
