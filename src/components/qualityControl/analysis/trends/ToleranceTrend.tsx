/*
 * Shows one tolerance chart, or just its title and a short text while it has no data. Both forms
 * take onHide, so an empty chart can be hidden too.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ToleranceChart } from '@/qc/analysis/toleranceCharts';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { DriftDetailChart } from './DriftDetailChart';
import { HideChartButton } from './HideChartButton';

interface ToleranceTrendProps {
  chart: ToleranceChart;
  /**
   * Left out while hiding isn't possible; the empty form then draws no button.
   */
  onHide?: () => void;
}

export function ToleranceTrend({ chart, onHide }: ToleranceTrendProps) {
  const { entry, data, title } = chart;
  // The unit stands after the spread, so it wins over a field of the same name in the chart. Only
  // gloss names one here.
  if (data.length > 0)
    return (
      <DriftDetailChart {...chart} tooltipUnit={entry.kind === 'gloss' ? 'ΔGU' : undefined} onHide={onHide} />
    );
  const { contentSubtle } = themeProvider.colors.primary;
  return (
    <View style={styles.empty}>
      <View style={styles.heading}>
        <Text medium bold color={contentSubtle} style={styles.title}>
          {title}
        </Text>
        {onHide && <HideChartButton onPress={onHide} />}
      </View>
      <Text primary medium>
        {strings.quality_control.trend_no_data_yet}
      </Text>
    </View>
  );
}

/**
 * The title takes the free width of the row, which keeps the button at its end.
 */
const styles = StyleSheet.create({
  empty: { gap: verticalScale(4), paddingVertical: verticalScale(6) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scale(8), paddingRight: scale(8) },
  title: { flex: 1 },
});
