/*
 * Stacks a labelled title of one line and labelled notes of several lines, both as EditableText in
 * large letters. The texts belong to the caller: each keystroke goes out through the field's own
 * update handler and has to come back as title or notes. Leaving either field then calls the one
 * handler they share.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainText } from '../text/PlainText';
import { EditableText } from './EditableText';

interface EditableTitleAndNotesProps {
  title?: string;
  notes?: string;
  /**
   * Gets the text of the field that was left, but not which of the two it was. Callers that need
   * to know have to follow the update handlers.
   */
  handleSave?: (text: string) => unknown;
  onTitleUpdated?: (title: string) => void;
  onNotesUpdated?: (notes: string) => void;
  /**
   * Reaches the notes only, as a field of a single line has no save button.
   */
  saveButtonTitle?: string;
  /**
   * Replaces the words above the title; the hint inside the empty field stays the same.
   */
  labelForTitle?: string;
}

export const EditableTitleAndNotes = memo(function EditableTitleAndNotes({
  title,
  notes,
  handleSave,
  onTitleUpdated,
  onNotesUpdated,
  saveButtonTitle = strings.buttons.save,
  labelForTitle = strings.palettes.custom_name,
}: EditableTitleAndNotesProps) {
  return (
    <View style={{ backgroundColor: themeProvider.colors.primary.background }}>
      <Label text={labelForTitle} />
      <EditableText
        large
        text={title || ''}
        placeholder={strings.palettes.custom_name}
        onChangeText={onTitleUpdated}
        handleSave={handleSave}
      />
      <Label text={strings.palettes.notes} />
      <EditableText
        large
        multiLine
        text={notes || ''}
        onChangeText={onNotesUpdated}
        handleSave={handleSave}
        saveButtonTitle={saveButtonTitle}
      />
    </View>
  );
});

function Label({ text }: { text: string }) {
  const { colors, textSizes } = themeProvider;
  return (
    <PlainText style={[styles.label, { fontSize: textSizes.small, color: colors.primary.content }]}>
      {text}
    </PlainText>
  );
}

const styles = StyleSheet.create({
  label: { marginTop: verticalScale(8), marginBottom: verticalScale(4), fontWeight: 'bold' },
});
