/*
 * Shows a title of at most two lines above read-only notes, on the page's background color; either
 * text may be missing.
 */
import { View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Text } from './text/Text';
import { UneditableNotes } from './UneditableNotes';

export const TitleAndNotesHeader = ({ title, notes }: { title?: string; notes?: string }) => (
  <View style={{ backgroundColor: themeProvider.colors.primary.background }}>
    <Text primary bold huge numberOfLines={2}>
      {title}
    </Text>
    <UneditableNotes notes={notes} />
  </View>
);
