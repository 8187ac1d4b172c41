/*
 * Shows a sideways scrolling row of circles for the colors of a product and reports the index of a
 * pressed one. It keeps no selection itself: the circle at selectedColorIndex gets a border, and
 * the border moves only when the parent passes another index.
 */
import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorProvider } from '@/color/ColorProvider';
import { scale } from '@/theme/scaling';

interface ProductColorSelectorProps {
  /**
   * Needs nothing of the product but its colors, so other objects with this method fit as well.
   */
  product: { colors(): ColorProvider[] };
  selectedColorIndex: number;
  /**
   * Without it the circles are still drawn, but a press has no effect.
   */
  onColorSelected?: (index: number) => void;
}

/** One circle for each colour of a product that has several. */
export function ProductColorSelector({
  product,
  selectedColorIndex,
  onColorSelected,
}: ProductColorSelectorProps) {
  const colors = product.colors();
  if (colors.length < 2) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {colors.map((color, index) => (
        <ColorCircle
          // The colours of a product keep their order and have no names.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          key={index}
          color={color}
          isSelected={index === selectedColorIndex}
          onPress={() => onColorSelected?.(index)}
        />
      ))}
    </ScrollView>
  );
}

interface ColorCircleProps {
  color: ColorProvider;
  isSelected: boolean;
  onPress(): void;
}

/**
 * A component of its own, because useProductColor is a hook: called inside the map, the number of
 * hook calls would change with the number of colors.
 */
function ColorCircle({ color, isSelected, onPress }: ColorCircleProps) {
  const { hex, conHex } = useProductColor(color);
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isSelected}
      accessibilityLabel={hex}
      onPress={onPress}
      style={[styles.circle, { backgroundColor: hex, borderColor: conHex, borderWidth: isSelected ? 1 : 0 }]}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: scale(10), paddingHorizontal: scale(24), paddingVertical: scale(8) },
  circle: { width: scale(40), height: scale(40), borderRadius: scale(20) },
});
