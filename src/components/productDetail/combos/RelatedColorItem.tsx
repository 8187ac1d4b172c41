/*
 * Draws one pressable row on the product's own color: a bold title, smaller lines, optional
 * children below them and a disclosure icon at the end. Both the harmony list and the list of
 * related notations build their rows from it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { scale, verticalScale } from '@/theme/scaling';
import { Disclosure } from '@/ui/lists/Disclosure';
import { Text } from '@/ui/text/Text';
import type { FoundProduct } from '../similar/findProducts';

interface RelatedColorItemProps {
  color: FoundProduct;
  /** The title first. */
  lines: readonly string[];
  onPress(): void;
  children?: ReactNode;
}

/** A row painted in the color that it leads to. */
export function RelatedColorItem({ color, lines, onPress, children }: RelatedColorItemProps) {
  // The texts and the icon lie directly on hex, so they all take conHex.
  const { hex, conHex } = useProductColor(color);
  // Of the lines A, B and C, A becomes the title and the others the smaller lines. Those serve as
  // React keys, so they have to differ from one another.
  const [title, ...others] = lines;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, { backgroundColor: hex, opacity: pressed ? 0.7 : 1 }]}
    >
      <View style={styles.texts}>
        <Text bold huge color={conHex}>
          {title}
        </Text>
        {others.map((line) => (
          <Text key={line} large color={conHex}>
            {line}
          </Text>
        ))}
        {children}
      </View>
      <Disclosure iconColor={conHex} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(72),
    paddingHorizontal: scale(18),
    paddingVertical: verticalScale(12),
  },
  texts: { flex: 1, gap: verticalScale(2) },
});
