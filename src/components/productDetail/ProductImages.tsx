/*
 * Shows the product's pictures as pages of a pager, each fitted whole into the given height and
 * labelled with the product's title for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { encodedImageURL } from '@/components/palettes/previews/encodedImageURL';
import { scale } from '@/theme/scaling';
import { Pager } from '@/ui/Pager';
import { Picture } from '@/ui/Picture';

interface ProductImagesProps {
  standardWrapper?: ColorWrapper | null;
  height: number;
}

/**
 * One resize wish for all pictures, independent of the height they are shown at.
 */
const largest = { width: 1600, height: 1600, fit: 'inside' } as const;

/** The pictures of a product, one at a time. */
export function ProductImages({ standardWrapper, height }: ProductImagesProps) {
  // The addresses serve as React keys and must differ, so duplicates are dropped: a, b, a becomes
  // a, b. A missing product gives an empty set.
  const addresses = [...new Set(standardWrapper?.product?.images())];
  // Returning nothing also saves the fixed height, which would otherwise be an empty gap.
  if (addresses.length === 0) return null;
  return (
    <View style={{ height }}>
      <Pager isRound>
        {addresses.map((address) => (
          <View key={address} style={styles.page}>
            <Picture
              address={encodedImageURL(address, { resize: largest })}
              accessibilityRole="image"
              accessibilityLabel={standardWrapper?.product?.title()}
              resizeMode="contain"
              style={styles.picture}
            />
          </View>
        ))}
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: scale(22) },
  picture: { flex: 1 },
});
