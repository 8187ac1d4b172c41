/*
 * Covers its parent with a see-through layer and a large spinner.
 */
import { StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';

/** Lies over a filters page while its filters change. */
export function FilterLoadingOverlay() {
  // The opacity is added as two more hex digits, so the background must be written as #RRGGBB; BB
  // is about 73 percent.
  const { background, content } = themeProvider.colors.primary;
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay, { backgroundColor: `${background}BB` }]}>
      <ActivityIndicator size="large" color={content} />
    </View>
  );
}

const styles = StyleSheet.create({ overlay: { zIndex: 10, alignItems: 'center', justifyContent: 'center' } });
