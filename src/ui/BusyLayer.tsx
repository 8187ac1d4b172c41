import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from './ActivityIndicator';

/** Dims the page while something is made ready. */
export const BusyLayer = () => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    <View style={[styles.ground, { backgroundColor: themeProvider.colors.card.background }]}>
      <ActivityIndicator size="large" color={themeProvider.colors.card.content} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Also above buttons that float.
  layer: { zIndex: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000044' },
  // The page below may have any color.
  ground: { padding: scale(20), borderRadius: scale(12) },
});
