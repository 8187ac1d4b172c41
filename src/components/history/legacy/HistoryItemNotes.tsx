/*
 * Shows a record's notes as text, or as an input in edit mode. It holds no text of its own; the
 * caller gets each change and the submit.
 */
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { Input } from '@/ui/inputs/Input';
import { Text } from '@/ui/text/Text';

interface HistoryItemNotesProps {
  notes: string;
  isEditing: boolean;
  handleSave: () => void;
  onChangeText: (notes: string) => void;
}

/**
 * Empty notes count as missing, so the placeholder shows for them too.
 */
export const HistoryItemNotes = ({ notes, isEditing, handleSave, onChangeText }: HistoryItemNotesProps) =>
  isEditing ? (
    <Input
      value={notes}
      onChangeText={onChangeText}
      onSubmitEditing={handleSave}
      submitBehavior="blurAndSubmit"
      placeholder={strings.scan_history.enter_notes}
    />
  ) : (
    <Text bold large color={themeProvider.colors.card.content}>
      {notes || strings.scan_history.notes_placeholder}
    </Text>
  );
