/*
 * Holds the form for a password change and sends it to the account service. Input comes in through
 * `edit`, which merges the given fields and clears the message. `submit` goes through
 * `oneAtATime`, looks for a mistake in the form, and calls the service only when there is none.
 * One message slot carries the mistake, the failure or the success text.
 */
import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import type { PasswordForm } from '@/account/profile';
import { AlertManager } from '@/app/alerts/AlertManager';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { passwordChangeFailed } from '../failureTexts';
import { findPasswordMistake } from './findPasswordMistake';

const emptyForm: PasswordForm = { old_password: '', password: '', password_2: '' };

export function useChangePassword() {
  const [form, setForm] = useState(emptyForm);
  const [message, setMessage] = useState<string>();
  const { isBusy, oneAtATime } = useOneAtATime();

  async function submit() {
    const mistake = findPasswordMistake(form);
    // A form without a mistake gives undefined, so this also clears the message of the last
    // attempt.
    setMessage(mistake);
    if (mistake || !CurrentUser.user) return;
    keyboard.dismiss();
    try {
      await cas.updatePassword(form);
    } catch (failure) {
      setMessage(passwordChangeFailed(failure));
      return;
    }
    appTracker.trackButtonPress('ChangePassword-Success');
    const { change_password, password_change_success } = strings.user_profile;
    setMessage(password_change_success);
    // The press on OK empties the form, so the typed passwords stay in the state until then.
    AlertManager.showAlert(change_password, password_change_success, [
      { text: strings.buttons.ok, onPress: () => setForm(emptyForm) },
    ]);
  }

  return {
    form,
    message,
    isBusy,
    edit(fields: Partial<PasswordForm>) {
      setForm((before) => ({ ...before, ...fields }));
      setMessage(undefined);
    },
    submit: () => void oneAtATime(submit),
  };
}
