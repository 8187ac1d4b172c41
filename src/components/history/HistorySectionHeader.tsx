/*
 * Draws the title above a group of history records. It has a solid background because the list
 * keeps its section headers stuck to the top while the cards scroll beneath them.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

export const HistorySectionHeader = ({ title }: { title: string }) => (
  <View style={[styles.header, { backgroundColor: themeProvider.colors.primary.background }]}>
    <Text role="heading" primary bold textAlign="left" textSize={themeProvider.textSizes.massive}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: scale(12), paddingTop: verticalScale(12), paddingBottom: verticalScale(6) },
});
