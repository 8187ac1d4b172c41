import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { changePart } from '../changePart';

const isUntouched = (opened: QCJobStep, now: QCJobStep): boolean =>
  !now.hasColorStandardDefinition &&
  now.name === opened.name &&
  now.notes === '' &&
  now._settingsJSON === opened._settingsJSON;

/** Takes a new part away again when the user goes back without having changed it. */
export function useLeavingNewPart(part: QCJobStep, isNew: boolean, saveTexts: () => void): void {
  const navigation = useNavigation();
  const [opened] = useState(part);
  const isLeaving = useRef(false);
  usePreventRemove(isNew, ({ data }) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    saveTexts();
    // Changes wait for one another: this one finds what was just saved.
    void changePart(part.uuid, async (now, qcStore) => {
      if (isUntouched(opened, now)) await qcStore.upsertJobStep(now.with({ isDeleted: 1 }));
    }).then(() => navigation.dispatch(data.action));
  });
}
