import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { changePart } from '../changePart';

/** Stores the chosen standard and goes back. The page stays when that failed. */
export function useStandardChoice(jobStepUUID: string) {
  const navigation = useNavigation();
  const isStoring = useRef(false);
  return async (write: Parameters<typeof changePart>[1]): Promise<void> => {
    if (isStoring.current) return;
    isStoring.current = true;
    const isStored = await changePart(jobStepUUID, write);
    isStoring.current = false;
    if (!isStored) Alerts.GeneralError.show();
    else if (navigation.isFocused()) navigation.goBack();
  };
}
