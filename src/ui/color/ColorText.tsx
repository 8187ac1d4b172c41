import { StyleSheet, View } from 'react-native';
import type { ColorProvider } from '@/color/ColorProvider';
import { contrastingHex } from '@/color/contrastingHex';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import { useColorReadout } from './useColorReadout';

/** A color's values in the user's format, to be drawn upon that color. */
export function ColorText({ colorProvider }: { colorProvider: ColorProvider }) {
  const { rows, hex } = useColorReadout(colorProvider);
  if (!hex || rows.length === 0) return null;

  const { small, massive } = themeProvider.textSizes;
  const color = contrastingHex(hex);
  return (
    <View style={styles.row}>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.channel}>
          <Text textSize={small} fontWeight="500" color={color} style={styles.label}>
            {label}
          </Text>
          <Text textSize={massive} fontWeight="500" color={color} style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // More than one line only where the row is too long for its place.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  channel: { flexDirection: 'row', alignItems: 'baseline', gap: scale(3), marginRight: scale(14) },
  label: { opacity: 0.65 },
  value: { fontVariant: ['tabular-nums'] },
});
