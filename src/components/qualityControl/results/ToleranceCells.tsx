/*
 * Provides the two kinds of cell that a table of tolerances is made of, one for a label and one
 * for a value. Both keep to a single line and share a default height, so that they line up when
 * placed side by side. The value is formatted here and coloured by its result.
 */
import { StyleSheet, View } from 'react-native';
import type { QCResultType } from '@/qc/records/QCResultType';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { formatToleranceValue, resultTextColor } from './resultLook';

/**
 * A caller who gives one cell of a row another height has to give it to the rest as well.
 */
const usualHeight = verticalScale(28);

interface ToleranceLabelCellProps {
  label: string;
  bold?: boolean;
  width?: number;
  rowHeight?: number;
}

export const ToleranceLabelCell = ({
  label,
  bold,
  width,
  rowHeight = usualHeight,
}: ToleranceLabelCellProps) => (
  <View style={[styles.cell, { width, height: rowHeight }]}>
    <Text primary bold={bold} numberOfLines={1} textSize={themeProvider.textSizes.small}>
      {label}
    </Text>
  </View>
);

interface ToleranceValueCellProps {
  value?: number | null;
  result?: QCResultType;
  width?: number;
  digits?: number;
  rowHeight?: number;
  /** In a grid, whose lines are the ground of the page. */
  framed?: boolean;
}

export function ToleranceValueCell({
  value,
  result,
  width,
  digits = 2,
  rowHeight = usualHeight,
  framed = true,
}: ToleranceValueCellProps) {
  const { background, contentSubtle } = themeProvider.colors.primary;
  // Checked against null and undefined because 0 is a real value and keeps the colour of its
  // result. A missing value is subtle even if a result is given.
  const isMissing = value === null || value === undefined;
  return (
    <View
      style={[
        styles.cell,
        { width, height: rowHeight },
        framed && { borderWidth: 0.5, borderColor: background },
      ]}
    >
      <Text
        numberOfLines={1}
        textAlign="center"
        fontWeight="600"
        textSize={themeProvider.textSizes.small}
        color={isMissing ? contentSubtle : resultTextColor(result)}
      >
        {formatToleranceValue(value, digits)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ cell: { justifyContent: 'center' } });
