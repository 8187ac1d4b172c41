/*
 * Draws the notes input of a card inside an Unfolding that opens and shuts with the editor. The
 * state lives in useNotesEditor: typing goes to its draft, and losing the focus calls its close,
 * which stores the text and folds the field.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { TextField } from '@/ui/inputs/TextField';
import { Unfolding } from './Unfolding';
import type { useNotesEditor } from './useNotesEditor';

interface NotesFieldProps {
  editor: ReturnType<typeof useNotesEditor>;
  /** Six digits. */
  tint: string;
}

/**
 * The return key blurs the field although it is multiline, so it also ends in close. The tint
 * takes alpha digits: 50 is 80 of 255, about 31 %.
 */
export const NotesField = ({ editor: { field, isOpen, text, type, close }, tint }: NotesFieldProps) => (
  <Unfolding isOpen={isOpen} height={verticalScale(46)}>
    <TextField
      ref={field}
      multiline
      value={text}
      onChangeText={type}
      onBlur={close}
      placeholder={strings.scan_history.enter_notes}
      placeholderTextColor={`${tint}50`}
      returnKeyType="done"
      submitBehavior="blurAndSubmit"
      style={[styles.field, { color: tint, backgroundColor: `${tint}10`, borderColor: `${tint}25` }]}
    />
  </Unfolding>
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    marginHorizontal: scale(10),
    paddingHorizontal: scale(8),
    paddingVertical: verticalScale(6),
    borderWidth: 1,
    borderRadius: scale(8),
    fontSize: scale(12),
    textAlignVertical: 'top',
  },
});
