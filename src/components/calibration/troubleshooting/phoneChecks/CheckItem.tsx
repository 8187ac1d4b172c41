/*
 * Shows one check as a row, with a spinner that gives way to a mark once the result is there.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';

interface CheckItemProps {
  label: string;
  /** Undefined while it is being checked. */
  status?: boolean;
}

/**
 * Compared with undefined, because false is a result as well and has to show the cross.
 */
export const CheckItem = ({ label, status }: CheckItemProps) => (
  <View style={styles.row}>
    <View style={styles.mark}>
      {status === undefined ? (
        <ActivityIndicator size="small" color={themeProvider.colors.primary.content} />
      ) : (
        <Text primary large>
          {status ? '✅' : '❌'}
        </Text>
      )}
    </View>
    <Text primary large style={styles.label}>
      {label}
    </Text>
  </View>
);

/**
 * Mark and label share the width 1 to 5, so labels line up below each other whichever mark is
 * shown.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: verticalScale(40) },
  mark: { flex: 1, alignItems: 'center' },
  label: { flex: 5, paddingLeft: scale(8) },
});
