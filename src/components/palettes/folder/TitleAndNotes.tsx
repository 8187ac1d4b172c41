/*
 * Renders a folder's name in massive type with its notes below. Empty notes get no element at all,
 * so the column adds no gap under the title for them.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

export const TitleAndNotes = ({ title, notes }: { title: string; notes: string }) => (
  <View style={styles.texts}>
    <Text primary bold textSize={themeProvider.textSizes.massive}>
      {title}
    </Text>
    {notes !== '' && (
      <Text primary medium>
        {notes}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  texts: { gap: verticalScale(4), paddingVertical: verticalScale(12), paddingHorizontal: scale(8) },
});
