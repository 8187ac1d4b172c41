/*
 * Draws the lines of the chart data list: a header with the unit, and a line for each run with its
 * number, sublabels and value. Both end in the same Value element, which keeps the unit and the
 * figures in one column. The decimals come from the page, not from the row, so that all its values
 * are written alike.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ChartDataRow } from '@/qc/analysis/ChartDataPage';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { formatToleranceValue, resultTextColor } from '../../results/resultLook';

/** The right end of each line, so that a title stands above its values. */
const Value = ({ children, chevron }: { children: ReactNode; chevron?: ReactNode }) => (
  <>
    <View style={styles.value}>{children}</View>
    <View style={styles.chevron}>{chevron}</View>
  </>
);

/**
 * Passes no chevron, yet Value still draws the empty box for it. Without that box the unit would
 * move right by the chevron's width and no longer stand above the values.
 */
export const ChartDataHeader = ({ unit }: { unit: string }) => (
  <View style={[styles.line, styles.header]}>
    <Value>
      <Text
        fontWeight="600"
        textSize={themeProvider.textSizes.small}
        color={themeProvider.colors.primary.contentSubtle}
      >
        {unit}
      </Text>
    </Value>
  </View>
);

/** The value of a run; leads to the run. */
export function ChartDataLine({
  run,
  value,
  result,
  sublabels,
  decimals,
  onPress,
}: ChartDataRow & { decimals: number }) {
  const { colors, textSizes } = themeProvider;
  // The whole line can be pressed, not just the chevron. Only the value takes the colour of the
  // result.
  return (
    <Pressable role="button" onPress={onPress} style={styles.line}>
      <View style={styles.texts}>
        <Text primary medium>
          {`Run ${run.runNumber}`}
        </Text>
        {sublabels.map((label) => (
          <Text key={label} primary textSize={textSizes.small} style={styles.sublabel}>
            {label}
          </Text>
        ))}
      </View>
      <Value
        chevron={<FontAwesome name="angle-right" size={scale(18)} color={colors.primary.contentSubtle} />}
      >
        <Text medium fontWeight="600" color={resultTextColor(result)}>
          {formatToleranceValue(value, decimals)}
        </Text>
      </Value>
    </Pressable>
  );
}

/**
 * The texts take all free width and so push the value to the right edge. The header has no texts,
 * which is why it needs flex-end, and its padding of 0 wins because it comes after line in the
 * style array. A value wider than 64 scaled units widens its box, as that is only a minimum.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: verticalScale(8) },
  header: { justifyContent: 'flex-end', paddingVertical: 0 },
  texts: { flex: 1, gap: 2 },
  sublabel: { opacity: 0.8 },
  value: { minWidth: scale(64), alignItems: 'flex-end' },
  chevron: { width: scale(10), alignItems: 'flex-end' },
});
