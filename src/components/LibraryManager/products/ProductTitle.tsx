/*
 * Draws the pressable head of a product: its preview, a numbered title and the remaining display
 * strings as smaller lines, with the caller's children below. It holds no state, so a press only
 * calls onPress, and the caller decides what that changes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { LibraryProduct } from '@/datastore/library/LibraryProduct';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ProductPreview } from './ProductPreview';

interface ProductTitleProps {
  product: LibraryProduct;
  previewSize: number;
  /**
   * Changes nothing in the drawing; it only tells assistive technology whether the product is
   * expanded.
   */
  isOpen?: boolean;
  onPress: () => void;
  /** Below the names. */
  children?: ReactNode;
}

/**
 * Turns a sort order that counts from 0 into a number that counts from 1, so '4' shows as 5. A
 * missing or unreadable order parses to NaN, falls back to 0 and shows as 1.
 */
const numberOf = (product: LibraryProduct): number =>
  (Number.parseInt(product.attrValForKey('sort_order') ?? '', 10) || 0) + 1;

/** Number, names and colours of a product. */
export function ProductTitle({ product, previewSize, isOpen = false, onPress, children }: ProductTitleProps) {
  const [title, ...others] = new ThemedAttrHelper(product).displayStrings(null);
  const { content, contentSubtle } = themeProvider.colors.card;
  return (
    <TouchableOpacity accessibilityRole="button" aria-expanded={isOpen} onPress={onPress} style={styles.row}>
      <ProductPreview product={product} length={previewSize} />
      <View style={styles.texts}>
        <Text bold large numberOfLines={1} color={content}>
          {`${numberOf(product)}: ${title}`}
        </Text>
        {others.map((line) => (
          <Text key={line} numberOfLines={1} textSize={themeProvider.textSizes.small} color={contentSubtle}>
            {line}
          </Text>
        ))}
        {children}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  texts: { flex: 1 },
});
