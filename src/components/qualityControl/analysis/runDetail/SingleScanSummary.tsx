/*
 * Shows a part that was scanned once as plain lines: the limit, its value and a badge with the
 * result in words. It takes the place of the scrolling table, which would have a single column.
 * The label loses a mean sign at its end, so 'A x̄' shows as 'A', while one further inside stays.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { RunDetailPart } from '@/qc/analysis/runDetailPart';
import { colorAndTextForQCResult } from '@/qc/judging/colorAndTextForQCResult';
import type { QCResultType } from '@/qc/records/QCResultType';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { resultTextColor } from '../../results/resultLook';
import { ToleranceValueCell } from '../../results/ToleranceCells';

/** A single scan is its own average. */
const withoutMean = (label: string) => label.replace(/\s+x̄$/, '');

/**
 * The border takes the colour of the result, whereas the text has one from resultTextColor.
 */
function ResultBadge({ result }: { result: QCResultType }) {
  const [color, text] = colorAndTextForQCResult(result);
  return (
    <View style={[styles.badge, { borderColor: color }]}>
      <Text center bold textSize={themeProvider.textSizes.small} color={resultTextColor(result)}>
        {text}
      </Text>
    </View>
  );
}

/** The only scan of a part, one line for each limit. */
export function SingleScanSummary({ part: { rows } }: { part: RunDetailPart }) {
  const { primary, navigation } = themeProvider.colors;
  // Just the first cell of a row is read, so the caller has to make sure that there is exactly one
  // scan. More would be left out silently, and a row without cells would fail at cell.result.
  // PartMatrix checks the number before it comes here.
  return (
    <View style={[styles.box, { backgroundColor: navigation.background }]}>
      <Text bold textSize={themeProvider.textSizes.small} color={primary.contentSubtle}>
        {`${strings.quality_control.sample_scan_label} 1`}
      </Text>
      {rows.map(({ entryId, label, digits, cells: [cell] }, index) => (
        <View
          key={entryId}
          style={[styles.line, index > 0 && { borderTopWidth: 0.5, borderTopColor: primary.border }]}
        >
          <Text primary medium numberOfLines={1} style={styles.label}>
            {withoutMean(label)}
          </Text>
          <ToleranceValueCell framed={false} {...cell} digits={digits} width={scale(54)} />
          <ResultBadge result={cell.result} />
        </View>
      ))}
    </View>
  );
}

/**
 * The least width of the badge keeps short results as wide as each other, so the values before
 * them line up.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 8, padding: scale(12) },
  line: { flexDirection: 'row', alignItems: 'center', minHeight: verticalScale(32), gap: scale(8) },
  label: { flex: 1 },
  badge: {
    minWidth: scale(58),
    borderWidth: 1,
    borderRadius: 20,
    paddingVertical: verticalScale(2),
    paddingHorizontal: scale(8),
  },
});
