/*
 * Shows notes as thin, plain text across the full width, with no way to edit them.
 */
import { StyleSheet } from 'react-native';
import { Text } from './text/Text';

export const UneditableNotes = ({ notes }: { notes?: string }) => (
  <Text primary medium fontWeight={100} style={styles.notes}>
    {notes}
  </Text>
);

const styles = StyleSheet.create({ notes: { width: '100%' } });
