import { toRecord } from '@/lib/json';
import type { QCJobStep } from '@/qc/records/QCJobStep';

interface Texts {
  name: string;
  notes: string;
}

type Described = Pick<QCJobStep, 'name' | 'notes' | 'extraData'>;

const isGivenName = (name: string) => /^Part \d+$/.test(name);

/**
 * Name and notes of a part that gets another standard, or loses it. A saved colour brings its own, which go with it;
 * what the user has typed stays.
 */
export function textsWithStandard({ name, notes, extraData }: Described, brought?: Texts) {
  const former = toRecord(extraData.textsOfStandard);
  const isFreeName = name === '' || name === former.name || (brought !== undefined && isGivenName(name));
  const areFreeNotes = notes === '' || notes === former.notes;
  return {
    name: isFreeName ? (brought?.name ?? '') : name,
    notes: areFreeNotes ? (brought?.notes ?? '') : notes,
    _extraData: JSON.stringify({ ...extraData, textsOfStandard: brought }),
  };
}
