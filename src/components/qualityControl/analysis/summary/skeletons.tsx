/*
 * Draws shimmering blocks in the shape of the statistics card and of the grid of key figures. The
 * statistics one borrows card and tile from statsLayout, so its outline stays in step with the
 * real card. The number of figures isn't known beforehand, so the grid shows a fixed four.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ShimmerBlock } from '@/ui/shimmer/ShimmerBlock';
import { statsLayout } from './statsLayout';

/** In the place of key figures. */
export const KpiGridSkeleton = () => (
  <View style={styles.grid}>
    {[0, 1, 2, 3].map((place) => (
      <ShimmerBlock
        key={place}
        style={[styles.figure, { backgroundColor: themeProvider.colors.navigation.background }]}
      />
    ))}
  </View>
);

/** In the place of the numbers of passed and failed runs. */
export function StatsSkeleton() {
  const { navigation, primary } = themeProvider.colors;
  // The blocks lie on a card in the navigation background, hence the primary one for them.
  const ground = { backgroundColor: primary.background };
  return (
    <View style={[statsLayout.card, { backgroundColor: navigation.background }]}>
      <ShimmerBlock style={[styles.ring, ground]} />
      {[0, 1, 2].map((place) => (
        <ShimmerBlock key={place} style={[statsLayout.tile, ground]} />
      ))}
    </View>
  );
}

/**
 * At 47 percent two figures fit into a row and grow to fill it, so four make two rows. The ring is
 * a circle because its radius is half its side, and it is as wide as the ring of radius scale(40)
 * in StatsButton.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: verticalScale(10) },
  figure: { flexGrow: 1, minWidth: '47%', height: verticalScale(64), borderRadius: 8 },
  ring: { width: scale(80), height: scale(80), borderRadius: scale(40) },
});
