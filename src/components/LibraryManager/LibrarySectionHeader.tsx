import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** Names what the list below it holds. */
export const LibrarySectionHeader = ({ children }: { children: string }) => (
  <View style={[styles.band, { borderBottomColor: themeProvider.colors.primary.border }]}>
    <Text huge bold center primary>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({ band: { width: '100%', padding: scale(12), borderBottomWidth: 1 } });
