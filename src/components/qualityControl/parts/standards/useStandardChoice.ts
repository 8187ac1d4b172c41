import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { changePart } from '../changePart';

/** Stores the chosen standard and goes back. The page stays when that failed. */
export function useStandardChoice(jobStepUUID: string) {
  const navigation = useNavigation();
  const { oneAtATime } = useOneAtATime();
  return (write: Parameters<typeof changePart>[1]): Promise<void> =>
    oneAtATime(async () => {
      if (!(await changePart(jobStepUUID, write))) Alerts.GeneralError.show();
      else if (navigation.isFocused()) navigation.goBack();
    });
}
