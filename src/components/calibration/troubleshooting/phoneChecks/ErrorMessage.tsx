/*
 * Draws a bordered box with a message and, if they are given, a title above it and details below
 * it. The border color is read from the theme on each render, while the style sheet is built just
 * once on loading.
 */
import { StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface ErrorMessageProps {
  title?: string;
  message: string;
  details?: string;
}

export const ErrorMessage = ({ title, message, details }: ErrorMessageProps) => (
  <View style={[styles.box, { borderColor: themeProvider.colors.primary.contentImportant }]}>
    {title && (
      <Text primary large bold center>
        {title}
      </Text>
    )}
    <Text primary large center>
      {message}
    </Text>
    {details && (
      <Text primary medium center>
        {details}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: { padding: scale(14), gap: verticalScale(8), borderWidth: 1, borderRadius: 8 },
});
