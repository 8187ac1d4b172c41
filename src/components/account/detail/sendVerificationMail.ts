/*
 * Has the account service start a verification and shows the outcome in a dialog. A failed request
 * ends here in an alert, so a press handler can call it without awaiting or catching.
 */
import { cas } from '@/account/cas';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';

export async function sendVerificationMail(): Promise<void> {
  const { account_verification_started_title, account_verification_started_message } = strings.user_profile;
  try {
    await cas.triggerAccountVerification();
  } catch {
    dialogs.alert('Request Failed');
    return;
  }
  dialogs.alert(account_verification_started_title, account_verification_started_message, [
    { text: strings.buttons.ok },
  ]);
}
