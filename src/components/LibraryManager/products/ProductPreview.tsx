/*
 * Draws a square preview in one of three ways: the picture with a bar of up to four colours, a
 * dotted frame with an icon when there is neither picture nor colour, or a grid of all colours.
 * All three take the same outer length, so the choice doesn't move the text beside it.
 */
import { StyleSheet, View } from 'react-native';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { NoColorDefinitionsIcon } from '@/ui/icons/IconSet';
import { Picture } from '@/ui/Picture';

interface ProductPreviewProps {
  product: LibraryProduct;
  /** The length of each side. */
  length: number;
}

/**
 * Taken off the picture's height and given to the bar, so that both together fill one length.
 */
const barHeight = scale(4);

/** The picture of a product above its first colours, or all its colours. */
export function ProductPreview({ product: { image_url, hex_colors }, length }: ProductPreviewProps) {
  const square = { width: length, height: length };
  if (image_url) {
    return (
      <View style={square}>
        <Picture address={image_url} style={{ width: length, height: length - barHeight }} />
        <View style={styles.bar}>
          {hex_colors.slice(0, 4).map((hex, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a product may have a colour twice
            <View key={index} style={{ flex: 1, backgroundColor: hex }} />
          ))}
        </View>
      </View>
    );
  }
  // Has to come before the grid, where no colours would mean zero columns and a division by zero.
  if (hex_colors.length === 0) {
    return (
      <View style={[square, styles.none, { borderColor: themeProvider.colors.card.contentSubtle }]}>
        {NoColorDefinitionsIcon}
      </View>
    );
  }
  // The grid is as near to a square as the count allows: 5 colours give ceil(2.24) = 3 columns and
  // ceil(5 / 3) = 2 rows.
  const columns = Math.ceil(Math.sqrt(hex_colors.length));
  const cell = { width: length / columns, height: length / Math.ceil(hex_colors.length / columns) };
  return (
    <View style={[square, styles.grid]}>
      {hex_colors.map((hex, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a product may have a colour twice
        <View key={index} style={[cell, { backgroundColor: hex }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: barHeight },
  none: { borderWidth: 1, borderStyle: 'dotted', alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});
