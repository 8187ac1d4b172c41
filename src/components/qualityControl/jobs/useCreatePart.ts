import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { QCData } from '@/qc/store/QCData';

/** Makes a part at the end of a draft and opens it, unless the user has gone back meanwhile. A double press makes one. */
export function useCreatePart(jobUUID: string) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  return () =>
    oneAtATime(async () => {
      const { qcStore } = QCData;
      const part = await qcStore.createNewQCJobStep({ jobUUID });
      if (!part) return Alerts.GeneralError.show();
      if (!navigation.isFocused()) return qcStore.upsertJobStep(part.with({ isDeleted: 1 }));
      navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID: part.uuid, isNew: true });
    });
}
