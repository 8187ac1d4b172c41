/*
 * Lists the scans as a table whose rows act as radio buttons. The columns that header and rows
 * have in common are worked out once and spread into both, which keeps labels above values. The
 * selection is held by the caller: a press hands it the index of the row, and the new
 * selectedScanIndex moves the border. Without rows only a hint shows, and no header.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import type { ScanRow as ScanRowData, StandardScanData } from '@/qc/analysis/standardScanData';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { TabScrollView } from '../kit/TabScrollView';
import { formatToleranceValue } from '../results/resultLook';

interface StandardScansTabProps {
  scanData: StandardScanData;
  /**
   * Compared with the index a row carries, not with its position in the list.
   */
  selectedScanIndex?: number;
  onSelectScan(index: number): void;
}

/** The values of each scan, and how far it lies from their average. */
export function StandardScansTab({ scanData, selectedScanIndex, onSelectScan }: StandardScansTabProps) {
  const { rows, hasGloss, scanChannelLabels, space, deltaSymbol } = scanData;
  const columns = { hasGloss, channelWidth: channelWidthOf(scanData) };
  return (
    <TabScrollView>
      {rows.length === 0 ? (
        <Text medium center color={themeProvider.colors.primary.contentSubtle} style={styles.empty}>
          {strings.quality_control.standard_no_scans_yet}
        </Text>
      ) : (
        <>
          <HeaderRow {...columns} labels={scanChannelLabels} deltaSymbol={deltaSymbol} />
          {rows.map((row) => (
            <ScanRow
              key={row.index}
              {...columns}
              row={row}
              decimals={space === 'oklab' ? 4 : 2}
              isSelected={row.index === selectedScanIndex}
              onPress={() => onSelectScan(row.index)}
            />
          ))}
        </>
      )}
    </TabScrollView>
  );
}

/** Digits of OKLab need more room, and so does the one text of "hex". */
function channelWidthOf({ rows, space, scanChannelLabels }: StandardScanData): number {
  // The first row speaks for all. Without rows this falls through to the widths below.
  if (rows[0]?.channels.length === 1) return scale(76);
  // Without channel labels the narrow width does even in OKLab, as the rows then hold just a dash.
  return scale(space === 'oklab' && scanChannelLabels.length > 0 ? 52 : 40);
}

/**
 * One width serves all channels, so header and rows can't drift apart.
 */
interface Columns {
  hasGloss: boolean;
  channelWidth: number;
}

interface CellProps {
  text: string;
  width: number;
  color: string;
  bold?: boolean;
  isLeft?: boolean;
}

/**
 * Numbers are set to the right in digits of equal width, so that equal decimals stand under each
 * other. Text that doesn't fit its one line is cut rather than wrapped, which keeps rows equally
 * high.
 */
const Cell = ({ text, width, color, bold = false, isLeft = false }: CellProps) => (
  <Text
    numberOfLines={1}
    textSize={themeProvider.textSizes.small}
    fontWeight={bold ? '600' : undefined}
    color={color}
    style={[styles.cell, !isLeft && styles.right, { width }]}
  >
    {text}
  </Text>
);

interface HeaderRowProps extends Columns {
  labels: readonly string[];
  deltaSymbol: string;
}

/**
 * The empty swatch and the gap take the same room as in ScanRow. A column added to one of the two
 * must be added to the other at the same place.
 */
function HeaderRow({ hasGloss, channelWidth, labels, deltaSymbol }: HeaderRowProps) {
  const look = { bold: true, color: themeProvider.colors.primary.contentSubtle };
  return (
    <View style={styles.row}>
      <View style={styles.swatch} />
      <Cell {...look} isLeft text="#" width={numberWidth} />
      {labels.map((label) => (
        <Cell key={label} {...look} text={label} width={channelWidth} />
      ))}
      <View style={styles.gap} />
      <Cell {...look} text={deltaSymbol} width={valueWidth} />
      {hasGloss && <Cell {...look} text={strings.quality_control.gloss_column_header} width={valueWidth} />}
    </View>
  );
}

interface ScanRowProps extends Columns {
  row: ScanRowData;
  /**
   * Applies to the difference only; channel values arrive as finished text.
   */
  decimals: number;
  isSelected: boolean;
  onPress(): void;
}

/**
 * The gloss cell depends on the whole table having gloss, not on this row, so a scan without it
 * still fills its column. A row without channels shows a dash for which the header has no cell;
 * the flexible gap takes up the difference, and the columns to its right stay aligned.
 */
function ScanRow({ row, decimals, isSelected, hasGloss, channelWidth, onPress }: ScanRowProps) {
  const { primary, navigation } = themeProvider.colors;
  // The index counts from 0, so the first row shows 1. The swatch is filled with the color of lab
  // itself.
  const { index, lab, channels, deltaToCentroid, gloss } = row;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[
        styles.row,
        styles.bar,
        {
          backgroundColor: navigation.background,
          borderColor: isSelected ? primary.content : 'transparent',
        },
      ]}
    >
      <View style={[styles.swatch, { borderColor: primary.border, backgroundColor: lab.hex() }]} />
      <Cell isLeft text={String(index + 1)} width={numberWidth} color={primary.contentSubtle} />
      {channels.map(({ label, value }) => (
        <Cell key={label} text={value} width={channelWidth} color={primary.content} />
      ))}
      {channels.length === 0 && <Cell isLeft text="—" width={channelWidth} color={primary.content} />}
      <View style={styles.gap} />
      <Cell bold text={toFixedText(deltaToCentroid, decimals)} width={valueWidth} color={primary.content} />
      {hasGloss && (
        <Cell text={formatToleranceValue(gloss, 0)} width={valueWidth} color={primary.contentSubtle} />
      )}
    </Pressable>
  );
}

/**
 * Can stand below the components that use it, because they read it only when they render, after
 * the module has run to its end.
 */
const numberWidth = scale(28);
/**
 * Shared by the difference and the gloss column, in the header as in the rows.
 */
const valueWidth = scale(48);

const styles = StyleSheet.create({
  empty: { marginTop: verticalScale(24) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(10),
    borderWidth: 1,
    borderColor: 'transparent',
  },
  bar: { borderRadius: 6, marginBottom: verticalScale(4), paddingVertical: verticalScale(8) },
  swatch: {
    width: scale(16),
    height: scale(16),
    borderRadius: 4,
    borderWidth: 1,
    borderColor: 'transparent',
    marginRight: scale(8),
  },
  cell: { flexShrink: 1, fontVariant: ['tabular-nums'] },
  right: { textAlign: 'right' },
  gap: { flex: 1 },
});
