import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { changePart } from '../changePart';

const isUntouched = (opened: QCJobStep, now: QCJobStep): boolean =>
  !now.hasColorStandardDefinition &&
  now.name === opened.name &&
  now.notes === '' &&
  now._settingsJSON === opened._settingsJSON;

/** Takes a new part away again when the user goes back without having changed it, or before the page has read it. */
export function useLeavingNewPart(
  uuid: string,
  isNew: boolean,
  part?: QCJobStep,
  saveTexts?: () => void,
): void {
  const navigation = useNavigation();
  const [opened] = useState(part);
  const leave = useEffectEvent(() => {
    saveTexts?.();
    // Changes and readings wait for one another: this finds what was just saved, and the job's page finds the outcome.
    void changePart(uuid, async (now, qcStore) => {
      if (isUntouched(opened ?? now, now)) await qcStore.upsertJobStep(now.with({ isDeleted: 1 }));
    });
  });
  useEffect(
    () => (isNew ? navigation.addListener('beforeRemove', () => leave()) : undefined),
    [navigation, isNew],
  );
}
