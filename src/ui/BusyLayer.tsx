import { StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from './ActivityIndicator';

/** Dims the page while something is made ready. */
export const BusyLayer = () => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
  </View>
);

const styles = StyleSheet.create({
  // Also above buttons that float.
  layer: { zIndex: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000044' },
});
