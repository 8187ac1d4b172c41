/*
 * Draws a result as a thin coloured bar, centred in the height of a table row. A missing result is
 * passed on to resultColor, which picks the colour for that case too.
 */
import { StyleSheet, View } from 'react-native';
import type { QCResultType } from '@/qc/records/QCResultType';
import { verticalScale } from '@/theme/scaling';
import { resultColor } from './resultLook';

interface ResultPillProps {
  result?: QCResultType | null;
  /** As wide as there is room unless given. */
  width?: number;
  pillHeight?: number;
  rowHeight?: number;
}

/**
 * The radius is half the height, so a height of 10 gives 5 and the ends stay round at other
 * heights.
 */
export const ResultPill = ({
  result,
  width,
  pillHeight = verticalScale(5),
  rowHeight = verticalScale(18),
}: ResultPillProps) => (
  <View style={[styles.cell, { width, height: rowHeight }]}>
    <View
      style={{ height: pillHeight, borderRadius: pillHeight / 2, backgroundColor: resultColor(result) }}
    />
  </View>
);

const styles = StyleSheet.create({ cell: { justifyContent: 'center', paddingHorizontal: 3 } });
