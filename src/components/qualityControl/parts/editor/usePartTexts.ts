import { useNotesDraft } from '@/app/hooks/useNotesDraft';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { inTurn } from '../../inTurn';

type Texts = Partial<Pick<QCJobStep, 'name' | 'notes'>>;

async function save(uuid: string, texts: Texts) {
  // In one step, as the app may be closing.
  const isSaved = await inTurn(() => QCData.qcStore.updateJobStepNameAndNotes({ uuid, ...texts }));
  if (!isSaved) throw new Error('The part could not be stored');
}

/** Name and notes while they are written. Each is stored by itself, so that none takes the other back. */
export function usePartTexts({ uuid, name, notes }: QCJobStep, onSaved: () => unknown) {
  const store = async (texts: Texts) => {
    await save(uuid, texts);
    await onSaved();
  };
  return {
    name: useNotesDraft(name, (text) => store({ name: text })),
    notes: useNotesDraft(notes, (text) => store({ notes: text })),
  };
}
