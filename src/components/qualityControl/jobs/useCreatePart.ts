import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { DataStore } from '@/datastore/DataStore';
import { enqueueShareReconciliation } from '@/qc/sharing/shareQueue';

/** Makes a part at the end of a draft and opens it; a double press makes one. */
export function useCreatePart(jobUUID: string) {
  const navigation = useNavigation();
  const isCreating = useRef(false);
  return async function createAndShowJobStep() {
    if (isCreating.current) return;
    isCreating.current = true;
    const part = await DataStore.qcStore.createNewQCJobStep({ jobUUID });
    isCreating.current = false;
    if (!part) return Alerts.GeneralError.show();
    navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID: part.uuid, isNew: true });
    void enqueueShareReconciliation(jobUUID);
  };
}
