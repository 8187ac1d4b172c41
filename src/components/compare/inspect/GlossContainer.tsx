/*
 * Sets two gloss gauges side by side, with thin lines above, below and between them. A missing
 * color is handed on to its gauge as undefined, so each half keeps its place.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { GlossGauge } from '@/ui/color/gloss/GlossGauge';

interface GlossContainerProps {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
  /** Also while scan values are hidden. */
  showGU?: boolean;
}

/** The gloss of both colors, below their swatches. */
export function GlossContainer({ standard, sample, showGU = false }: GlossContainerProps) {
  // One color for all the lines; which edges are drawn depends on the border widths in the styles.
  const line = { borderColor: themeProvider.colors.primary.border };
  return (
    <View style={[styles.row, line]}>
      <View style={styles.half}>
        <GlossGauge wrapper={standard} showGU={showGU} />
      </View>
      <View style={[styles.half, styles.divider, line]}>
        <GlossGauge wrapper={sample} showGU={showGU} />
      </View>
    </View>
  );
}

/**
 * The aspect ratio derives the height of a half from its width: 210 wide makes 102.5 high.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  half: { flex: 1, aspectRatio: 420 / 205, padding: scale(6) },
  divider: { borderLeftWidth: StyleSheet.hairlineWidth },
});
