/*
 * Draws one pressable card for a tolerance entry: its label, a caption chosen by the entry's
 * statistic, the formatted value in large type and, from two points up, a small line of how the
 * value went. It holds no state; everything comes in through the props, and a press goes back to
 * the parent.
 */
import { Pressable, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import type { KeyFigure } from '@/qc/analysis/summarySections';
import { toleranceValueDigits } from '@/qc/settings/toleranceLabels';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ToleranceLabelBlock } from '../../kit/ToleranceLabelBlock';
import { formatToleranceValue, resultColor } from '../../results/resultLook';
import { Sparkline } from './Sparkline';

interface KPIProps extends KeyFigure {
  /**
   * The card hands over nothing on a press, so the parent has to close over the figure it belongs
   * to.
   */
  onPress: () => void;
}

/** What a limit comes to over all runs, and how it went. */
export function KPI({ entry, value, points, onPress }: KPIProps) {
  const { colors, textSizes } = themeProvider;
  // The caption knows two cases: the statistic 'centroid' gets its own text, and whatever else
  // falls to the one for the maximum.
  const { summary_caption_part_centroid, summary_caption_part_max } = strings.quality_control;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[styles.card, { backgroundColor: colors.navigation.background }]}
    >
      <ToleranceLabelBlock entry={entry} />
      <Text color={colors.primary.contentSubtle} textSize={textSizes.small}>
        {entry.stat === 'centroid' ? summary_caption_part_centroid : summary_caption_part_max}
      </Text>
      <Text primary bold textSize={textSizes.massive_plus}>
        {formatToleranceValue(value, toleranceValueDigits(entry))}
      </Text>
      {points.length > 1 && (
        <Sparkline points={points.map(({ value: y, result }) => ({ y, color: resultColor(result) }))} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: verticalScale(4), padding: scale(12), borderRadius: 8 },
});
