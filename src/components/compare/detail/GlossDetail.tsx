/*
 * Lays out a small table that compares the gloss of two colors: a header row, then one row with
 * the first value, the second and their difference. The values come from the selected color of
 * each wrapper.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface GlossDetailProps {
  standard?: ColorWrapper;
  sample?: ColorWrapper;
}

const glossOf = (wrapper?: ColorWrapper) => wrapper?.selectedColor()?.gloss?.gloss;

/** The gloss of two colors; nothing unless both have one. */
export function GlossDetail({ standard, sample }: GlossDetailProps) {
  const ofStandard = glossOf(standard);
  const ofSample = glossOf(sample);
  // Tested against undefined, because a gloss of 0 is a value to be shown.
  if (ofStandard === undefined || ofSample === undefined) return null;
  const { border, content } = themeProvider.colors.card;
  // The difference is taken before the rounding, so it need not equal that of the two numbers
  // beside it: 0.104 and 0.206 read 10 and 21, yet differ by 10.2, which reads 10.
  const units = [ofStandard, ofSample, ofSample - ofStandard].map((gloss) => toFixedText(100 * gloss, 0));
  // The first cell of each row is also its React key, so these two have to differ.
  const rows = [
    ['', strings.pelmont.color_1, strings.pelmont.color_2, '∆'],
    ['Gloss Units', ...units],
  ];
  return (
    <View style={[styles.grid, { borderTopColor: border }]}>
      {rows.map((cells, row) => (
        <View key={cells[0]} style={styles.row}>
          {cells.map((text, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
            <View key={column} style={styles.cell}>
              <Text large center bold={row === 0 || column === 0} color={content}>
                {text}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { width: '100%', borderTopWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row' },
  cell: { flex: 1, justifyContent: 'center', paddingVertical: scale(8) },
});
