import { StackActions, useNavigation } from '@react-navigation/native';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';

/** For a page whose run a colleague has discarded: says so, and leads back to the job. */
export function useLeavingDiscardedRun(jobUUID: string): () => void {
  const navigation = useNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    navigation.dispatch(StackActions.popTo('PublishedJobDetail', { jobUUID }));
    const { run_discarded_title, run_discarded_body } = strings.quality_control;
    AlertManager.showAlertInTurn(run_discarded_title, run_discarded_body);
  };
}
