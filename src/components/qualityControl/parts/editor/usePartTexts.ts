import { useState } from 'react';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { keyboard } from '@/platform/keyboard';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { changePart } from '../changePart';

type Texts = Partial<Pick<QCJobStep, 'name' | 'notes'>>;

async function save(uuid: string, texts: Texts) {
  const isSaved = await changePart(uuid, (_, qcStore) =>
    qcStore.updateJobStepNameAndNotes({ uuid, ...texts }),
  );
  if (!isSaved) throw new Error('The part could not be stored');
}

/** Name and notes while they are written. Each is stored by itself, so that none takes the other back. */
export function usePartTexts({ uuid, name, notes }: QCJobStep, onSaved: () => unknown) {
  const [isEditing, setEditing] = useState(false);
  const store = async (texts: Texts) => {
    await save(uuid, texts);
    await onSaved();
  };
  const drafts = {
    name: useNotesDraft(name, (text) => store({ name: text })),
    notes: useNotesDraft(notes, (text) => store({ notes: text })),
  };
  const asTyped = (draft: typeof drafts.name) => ({
    ...draft,
    type(text: string) {
      draft.type(text);
      setEditing(true);
    },
  });
  return {
    texts: { name: asTyped(drafts.name), notes: asTyped(drafts.notes) },
    /** Until the user says "Done", also when a field has stored its text already. */
    isEditing,
    endEditing() {
      drafts.name.store();
      drafts.notes.store();
      keyboard.dismiss();
      setEditing(false);
    },
  };
}
