import { StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ProgressBar } from './ProgressBar';
import { Text } from './text/Text';

/** `exportProgress` in percent. */
export const ExportingView = ({ exportProgress }: { exportProgress: number }) => (
  <View style={styles.column}>
    <Text primary medium>
      Exporting
    </Text>
    <View style={styles.bar}>
      <ProgressBar
        label="Exporting"
        progress={exportProgress}
        barColor={`${themeProvider.colors.primary.content}26`}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: verticalScale(8) },
  bar: { width: '75%' },
});
