/*
 * Draws three shimmering placeholders in a row, each a square with three bars of text below it,
 * and hides them from screen readers.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { ShimmerBlock } from '@/ui/shimmer/ShimmerBlock';

/**
 * The widths also serve as React keys, so no two lines may share one.
 */
const lines: { width: DimensionValue; height: number; marginTop: number }[] = [
  { width: '85%', height: 14, marginTop: 8 },
  { width: '65%', height: 12, marginTop: 5 },
  { width: '95%', height: 12, marginTop: 5 },
];

/** Stands in the place of three chips. */
export const PaintChipSkeletons = ({ chipWidth }: { chipWidth: number }) => (
  <View style={styles.row} aria-hidden>
    {[0, 1, 2].map((place) => (
      <View key={place} style={[styles.chip, { width: chipWidth }]}>
        <ShimmerBlock style={[styles.square, { width: chipWidth - 16, height: chipWidth - 16 }]} />
        {lines.map((line) => (
          <ShimmerBlock key={line.width} style={line} />
        ))}
      </View>
    ))}
  </View>
);

/**
 * The horizontal padding of 8 on both sides is the 16 taken off the square: a chip of 132 holds a
 * square of 116.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  chip: { paddingHorizontal: 8, paddingVertical: 4 },
  square: { borderRadius: 0 },
});
