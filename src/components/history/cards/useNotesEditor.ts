import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import { verticalScale } from '@/theme/scaling';

interface NotesEditorInput {
  stored: string;
  save: (notes: string) => Promise<void>;
  isEditing: boolean;
  onNudgeScroll: (distance: number) => void;
}

const focusAfterMs = 60;
/** By then the keyboard stands. */
const nudgeAfterMs = 400;
/** Longer than a press of the button. */
const pressMs = 500;

/** The notes on a card. Edit mode opens them on all cards, their button on one, which then gets the keyboard. */
export function useNotesEditor({ stored, save, isEditing, onNudgeScroll }: NotesEditorInput) {
  const draft = useNotesDraft(stored, save);
  const field = useRef<TextInputInstance>(null);
  const [openedBy, setOpenedBy] = useState<'mode' | 'button'>();
  const [wasEditing, setWasEditing] = useState(false);
  if (isEditing !== wasEditing) {
    setWasEditing(isEditing);
    setOpenedBy(isEditing ? 'mode' : undefined);
  }

  const store = useEffectEvent(draft.store);
  useEffect(() => {
    if (!isEditing) store();
  }, [isEditing]);

  const nudge = useEffectEvent(() => onNudgeScroll(verticalScale(80)));
  useEffect(() => {
    if (openedBy !== 'button') return;
    const steps = [
      setTimeout(() => field.current?.focus(), focusAfterMs),
      setTimeout(() => nudge(), nudgeAfterMs),
    ];
    return () => steps.forEach(clearTimeout);
  }, [openedBy]);

  const closedAt = useRef(Number.NEGATIVE_INFINITY);
  function close() {
    draft.store();
    setOpenedBy(undefined);
    closedAt.current = performance.now();
  }

  return {
    field,
    text: draft.text,
    type: draft.type,
    drop: draft.drop,
    isOpen: openedBy !== undefined,
    close,
    /** In a browser a press on the button takes the focus from the field first, which has then closed it already. */
    toggle() {
      if (openedBy) close();
      else if (performance.now() - closedAt.current > pressMs) setOpenedBy('button');
    },
  };
}
