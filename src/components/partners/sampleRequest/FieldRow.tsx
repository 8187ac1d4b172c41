/*
 * Lays out one row of the request form. Handlers and accessibility props pass through to the
 * touchable, while the row's own style comes last and takes the place of one handed in. The border
 * appends 44 as alpha, about 27%, so contentSubtle must be a six-digit hex color.
 */
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface FieldRowProps extends TouchableOpacityProps {
  label: string;
  bold?: boolean;
}

/** The label at the left, and what belongs to it at the right. */
export const FieldRow = ({ label, bold, children, ...props }: FieldRowProps) => (
  <TouchableOpacity
    activeOpacity={1}
    {...props}
    style={[styles.row, { borderBottomColor: `${themeProvider.colors.primary.contentSubtle}44` }]}
  >
    <Text large primary bold={bold}>
      {label}
    </Text>
    {children}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    minHeight: verticalScale(44),
    marginHorizontal: scale(16),
    borderBottomWidth: 1,
  },
});
