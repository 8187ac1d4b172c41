/*
 * Edits the notes of one run step as a draft and writes them to the store. The latest write is
 * remembered, so that the page can ask through the handle, before it ends the run, whether the
 * notes were stored.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import type { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCData } from '@/qc/store/QCData';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { DraftField } from '../../kit/DraftField';
import { menuButton } from '../../kit/headerButtons';
import { useDoneButton } from '../../kit/useDoneButton';

async function store(runStep: QCJobRunStep, notes: string): Promise<void> {
  const isStored = await QCData.qcStore.updateJobRunStepNotes({ jobRunStep: runStep.with({ notes }) });
  // Turns a `false` into a rejected promise, which is how the handle below recognises a failure.
  if (!isStored) throw new Error('The notes were not stored.');
}

export interface NotesHandle {
  /** Stores at once what was typed. Answers whether that has worked; if not, the user has been told. */
  store(): Promise<boolean>;
}

interface RunNotesProps {
  ref: Ref<NotesHandle>;
  runStep: QCJobRunStep;
  isEditable: boolean;
}

/** What is noted of a part in this run. Only the owner of the run writes. */
export function RunNotes({ ref, runStep, isEditable }: RunNotesProps) {
  // Resolved from the start, so the handle answers true if nothing ever had to be stored.
  const latest = useRef(Promise.resolve());
  const draft = useNotesDraft(runStep.notes, (notes) => {
    // The draft and the handle get the same promise, so one write serves both.
    latest.current = store(runStep, notes);
    return latest.current;
  });
  // Without a dependency list the handle is renewed at each render and so uses the current draft.
  useImperativeHandle(ref, () => ({
    store() {
      // This has to start the write at once, because `latest.current` is read right after it. If
      // it starts none, the previous write answers, and a failed one gives false again.
      draft.store();
      return latest.current.then(
        () => true,
        () => false,
      );
    },
  }));
  const { startEditing, endEditing } = useDoneButton([draft], menuButton);
  const { navigation, primary } = themeProvider.colors;
  const placeholder = isEditable ? 'Add notes here' : 'No notes are present';
  return (
    <DraftField
      draft={draft}
      onTyping={startEditing}
      onBlur={endEditing}
      multiline
      scrollEnabled={false}
      editable={isEditable}
      aria-label="Job Run notes"
      placeholder={placeholder}
      placeholderTextColor={primary.contentSubtle}
      style={[styles.field, { color: primary.content, backgroundColor: navigation.background }]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: verticalScale(60),
    borderRadius: 8,
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(10),
    textAlignVertical: 'top',
  },
});
