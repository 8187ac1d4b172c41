import { ScrollView, StyleSheet } from 'react-native';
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
  content: { padding: '10%', paddingTop: '25%' },
  title: { marginBottom: 12 },
});
