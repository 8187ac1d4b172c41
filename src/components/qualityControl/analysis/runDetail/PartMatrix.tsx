/*
 * Lays out a part's limits against its scans as a table. The labels stand in a column of their own
 * outside the horizontal scroll view, so they stay in place while the scans move. Nothing but
 * equal sizes ties the two sides together, so rows and columns line up only as long as both use
 * the same measures. A part with one scan is handed to the summary instead.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { RunDetailPart } from '@/qc/analysis/runDetailPart';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';
import { ResultPill } from '../../results/ResultPill';
import { ToleranceLabelCell, ToleranceValueCell } from '../../results/ToleranceCells';
import { SingleScanSummary } from './SingleScanSummary';

const labelWidth = scale(96);
/**
 * Shared by the heads and the value cells. With different widths the values would drift away from
 * their scan, further with each column.
 */
const scanWidth = scale(54);
/**
 * Used for the heads of the scans and for the empty box above the labels, so that the first limit
 * starts at the same height on both sides.
 */
const headerHeight = verticalScale(28);
const pillHeight = verticalScale(5);

/** The samples side by side, with their limits one below the other. */
export function PartMatrix({ part }: { part: RunDetailPart }) {
  const { scans, rows } = part;
  // Exactly one scan takes this way. With none, the table is drawn with its labels and no columns.
  if (scans.length === 1) return <SingleScanSummary part={part} />;
  const { navigation, primary } = themeProvider.colors;
  return (
    <View style={[styles.box, { backgroundColor: navigation.background }]}>
      <View style={styles.labels}>
        <View style={styles.header} />
        {rows.map(({ entryId, label }) => (
          <ToleranceLabelCell key={entryId} label={label} />
        ))}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <View>
          <View style={styles.line}>
            {scans.map((result, index) => {
              // Counted from one, so the scan at index 0 is titled 1. The number also makes the
              // title unique, which lets it serve as the key.
              const title = `${strings.quality_control.sample_scan_label} ${index + 1}`;
              return (
                <View key={title} style={[styles.header, styles.scan]}>
                  <UncutText
                    fontWeight="bold"
                    fontSize={themeProvider.textSizes.small}
                    color={primary.contentSubtle}
                  >
                    {title}
                  </UncutText>
                  <ResultPill
                    result={result}
                    width={scanWidth}
                    pillHeight={pillHeight}
                    rowHeight={pillHeight + 2}
                  />
                </View>
              );
            })}
          </View>
          {rows.map(({ entryId, digits, cells }) => (
            <View key={entryId} style={styles.line}>
              {cells.map((cell, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: scans are known by their place
                <ToleranceValueCell key={index} {...cell} width={scanWidth} digits={digits} />
              ))}
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The label column grows with its text up to half of the box, which leaves the other half to the
 * scans.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderRadius: 8, padding: scale(8) },
  labels: { minWidth: labelWidth, maxWidth: '50%', paddingRight: scale(6) },
  line: { flexDirection: 'row' },
  header: { height: headerHeight, justifyContent: 'flex-end' },
  // A longer title would move all that follow away from their values.
  scan: { width: scanWidth },
});
