import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { QCData } from '@/qc/store/QCData';

/** Makes a part at the end of a draft and opens it; a double press makes one. */
export function useCreatePart(jobUUID: string) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  return () =>
    oneAtATime(async () => {
      const part = await QCData.qcStore.createNewQCJobStep({ jobUUID });
      if (!part) return Alerts.GeneralError.show();
      navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID: part.uuid, isNew: true });
    });
}
