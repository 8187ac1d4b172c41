import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { isRefusal, RequestFailure } from '@/account/httpClient/RequestFailure';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { resetPassword } from '../loginSteps';

/** Deletes the account for good once the user has given its password. */
export function useDeleteAccount() {
  const [step, setStep] = useState<'asking' | 'running'>();
  const [password, setPassword] = useState('');
  const ask = () => setStep('asking');

  /** Whoever signs in with mailed codes may have none. */
  async function mailNewPassword() {
    setStep('running');
    const { notice } = await resetPassword(CurrentUser.email ?? '');
    setStep(undefined);
    if (notice) Alerts.AlertManager.showAlert(strings.user_profile.forgot_password, notice.text);
  }

  async function confirm() {
    appTracker.trackButtonPress('Account-DeleteAccount-Confirm');
    setStep('running');
    try {
      await cas.deleteAccount({ password });
    } catch (failure) {
      setStep(undefined);
      // A new password has ended the session, so the user is on the way to the login.
      if (failure instanceof RequestFailure && failure.handledInvalidSession) return;
      const { login_error, forgot_password_link } = strings.user_profile;
      const offer = { text: forgot_password_link, onPress: () => void mailNewPassword() };
      Alerts.AlertManager.showAlert(strings.common.warning, login_error, [
        ...(isRefusal(failure) ? [offer] : []),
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
