/*
 * Ties a text field to a draft: typing goes to `draft.type` at each change, and `draft.store` is
 * called when the field loses the focus.
 */
import type { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';

export type Draft = ReturnType<typeof useNotesDraft>;

interface DraftFieldProps extends TextFieldProps {
  draft: Draft;
  onTyping?: () => void;
}

/**
 * The remaining props come last, so an `onBlur` or `onChangeText` from the caller would replace
 * the tie to the draft; `onTyping` is there to listen without that.
 */
export const DraftField = ({ draft, onTyping, ...props }: DraftFieldProps) => (
  <TextField
    value={draft.text}
    onChangeText={(text) => {
      draft.type(text);
      onTyping?.();
    }}
    onBlur={draft.store}
    {...props}
  />
);
