/*
 * Draws the themed panel behind a product. The theme's colour is read at each render, and the
 * caller's style stands last in the array, so it overrides both others.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

/** The ground of a product, open or not. */
export const ProductCard = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.card, { backgroundColor: themeProvider.colors.card.background }, style]} />
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: scale(12),
    marginBottom: verticalScale(8),
    padding: scale(10),
    borderRadius: scale(4),
  },
});
