import { ScrollView, StyleSheet } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** Takes the place of a list in which there is nothing. */
export const EmptyView = ({ title, description }: { title: string; description: string }) => (
  <ScrollView
    style={{ backgroundColor: themeProvider.colors.primary.background }}
    contentContainerStyle={styles.content}
  >
    <Text primary bold center textSize={themeProvider.textSizes.massive} style={styles.title}>
      {title}
    </Text>
    <Text primary medium>
      {description}
    </Text>
  </ScrollView>
);

const styles = StyleSheet.create({
  // The buttons of the page float over its end.
  content: { paddingHorizontal: '10%', paddingTop: verticalScale(78), paddingBottom: verticalScale(130) },
  title: { marginBottom: 12 },
});
