/*
 * Draws a shimmering rounded block of fixed height in the navigation background, so that the page
 * has something to show until a chart can be drawn.
 */
import { StyleSheet } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ShimmerBlock } from '@/ui/shimmer/ShimmerBlock';

/** In the place of a chart. */
export const ChartToCome = () => (
  <ShimmerBlock style={[styles.chart, { backgroundColor: themeProvider.colors.navigation.background }]} />
);

const styles = StyleSheet.create({ chart: { height: verticalScale(220), borderRadius: 8 } });
