/*
 * Fills the page with a spinner and a text below it. The spinner is hidden from screen readers, so
 * the text alone has to tell them what is going on.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';

/** Stands in for a page that is being read. */
export const Loader = ({ text }: { text: string }) => (
  <View style={[styles.page, { backgroundColor: themeProvider.colors.primary.background }]}>
    <View aria-hidden>
      <ActivityIndicator size="large" color={themeProvider.colors.primary.contentImportant} />
    </View>
    <Text primary style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * `flex: 1` takes the room that the parent has, so the parent needs a height of its own for the
 * content to be in the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: verticalScale(12) },
  text: { textAlign: 'center', paddingHorizontal: scale(24) },
});
