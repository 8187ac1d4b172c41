/*
 * Stacks a caption over a bar three quarters as wide as the column. It keeps no state, so the bar
 * moves on only when the parent renders it with a new percentage.
 */
import { StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { ProgressBar } from './ProgressBar';
import { Text } from './text/Text';

/** `exportProgress` in percent. */
export const ExportingView = ({ exportProgress }: { exportProgress: number }) => (
  <View style={styles.column}>
    <Text primary medium>
      Exporting
    </Text>
    <View style={styles.bar}>
      <ProgressBar label="Exporting" progress={exportProgress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: verticalScale(8) },
  bar: { width: '75%' },
});
