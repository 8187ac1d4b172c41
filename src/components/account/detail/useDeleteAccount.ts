import { useState } from 'react';
import { cas } from '@/account/cas';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';

/** Deletes the account for good once the user has given its password. */
export function useDeleteAccount() {
  const [step, setStep] = useState<'asking' | 'running'>();
  const [password, setPassword] = useState('');
  const ask = () => setStep('asking');

  async function confirm() {
    appTracker.trackButtonPress('Account-DeleteAccount-Confirm');
    setStep('running');
    try {
      await cas.deleteAccount({ password });
    } catch {
      setStep(undefined);
      Alerts.AlertManager.showAlert(strings.common.warning, strings.user_profile.login_error, [
        { text: strings.buttons.ok, onPress: ask },
      ]);
      return;
    }
    navigationService.resetToAuthCheckScreen();
  }

  return {
    isAsking: step === 'asking',
    isRunning: step === 'running',
    password,
    setPassword,
    ask,
    cancel: () => setStep(undefined),
    confirm: () => void confirm(),
  };
}
