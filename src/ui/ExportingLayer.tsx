import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ExportingView } from './ExportingView';

/** Over a page whose colours are being written to a file; it can be used meanwhile. `exportProgress` in percent. */
export const ExportingLayer = ({ exportProgress }: { exportProgress: number }) => (
  <View style={[StyleSheet.absoluteFill, styles.layer]}>
    <View style={[styles.card, { backgroundColor: themeProvider.colors.primary.background }]}>
      <ExportingView exportProgress={exportProgress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Also above buttons that float.
  layer: { zIndex: 10, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  card: {
    width: '80%',
    maxWidth: scale(320),
    paddingVertical: verticalScale(20),
    borderRadius: 12,
    boxShadow: '0 2px 12px #00000066',
  },
});
