/*
 * Puts the charts of a standard into a scrolling tab, with a panel of gloss figures beneath them
 * where the scans have gloss. StandardCharts works out its own figures from the scans, while the
 * panel reads the scanData it is handed. The caller must therefore derive scanData from the same
 * scans, or the two halves disagree.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorReading } from '@/color/ColorReading';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import type { StandardScanData } from '@/qc/analysis/standardScanData';
import type { QCJob } from '@/qc/records/QCJob';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { TabScrollView } from '../kit/TabScrollView';
import { ChartPanel } from './ChartPanel';
import { GlossScaleStrip } from './GlossScaleStrip';
import { StandardCharts } from './StandardCharts';

interface StandardChartsTabProps {
  jobStep: QCJobStep;
  job?: QCJob;
  scans: readonly ColorReading[];
  /**
   * No slot can be null here, so this is also the place among the present scans.
   */
  selectedScanIndex?: number;
  scanData: StandardScanData;
}

/**
 * Passes no standard, so the scans are held against their own average. As plotGlossDelta stays off
 * too, StandardCharts draws no gloss strip, and the one in GlossStats is the only one.
 */
export const StandardChartsTab = ({ scanData, ...charts }: StandardChartsTabProps) => (
  <TabScrollView>
    <StandardCharts {...charts} />
    {scanData.hasGloss && <GlossStats scanData={scanData} />}
  </TabScrollView>
);

/**
 * Gives the strip no window, so the dots lie on the whole scale from 0 to 100. Scans without gloss
 * get no dot.
 */
function GlossStats({ scanData }: { scanData: StandardScanData }) {
  const { rows, glossMean, glossRange, glossStddev } = scanData;
  const { quality_control: texts } = strings;
  return (
    <View style={styles.panel}>
      <ChartPanel title={texts.standard_gloss_panel_title}>
        <GlossScaleStrip values={rows.flatMap(({ gloss }) => gloss ?? [])} mean={glossMean} />
        <View style={styles.cards}>
          <GlossStatCard label={texts.standard_gloss_mean} value={glossMean} />
          <GlossStatCard label={texts.standard_gloss_range} value={glossRange} />
          <GlossStatCard label={texts.standard_gloss_stddev} value={glossStddev} />
        </View>
      </ChartPanel>
    </View>
  );
}

/**
 * Shows whole units only, so a small spread can read as 0. The cards share the width of their row
 * equally.
 */
function GlossStatCard({ label, value }: { label: string; value: number }) {
  const { colors, textSizes } = themeProvider;
  return (
    <View style={[styles.card, { backgroundColor: colors.primary.background }]}>
      <Text textSize={textSizes.small} color={colors.primary.contentSubtle}>
        {label}
      </Text>
      <Text primary huge fontWeight="700" style={styles.value}>
        {`${toFixedText(value, 0)} ${strings.quality_control.gloss_delta_unit}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginVertical: verticalScale(8) },
  cards: {
    flexDirection: 'row',
    gap: scale(8),
    marginTop: verticalScale(10),
    marginHorizontal: scale(12),
  },
  card: { flex: 1, borderRadius: 8, paddingVertical: verticalScale(8), paddingHorizontal: scale(10) },
  value: { marginTop: verticalScale(2) },
});
