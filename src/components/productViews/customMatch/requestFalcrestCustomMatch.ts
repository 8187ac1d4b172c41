import { cas } from '@/account/cas';
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';
import { customMatchMail } from './customMatchMail';

type Request = Parameters<typeof customMatchMail>;

/** The tile may be scrolled away and come back before the answer. */
let isSending = false;

async function isAccepted(request: Request): Promise<boolean> {
  const mail = customMatchMail(...request);
  if (!mail) return false;
  await cas.sendEmail(mail);
  return true;
}

async function send(request: Request): Promise<void> {
  isSending = true;
  const isSent = await isAccepted(request).catch(() => false);
  isSending = false;
  if (isSent) {
    AlertManager.showAlertInTurn(
      'Request Sent',
      'Your request has been sent to FALCREST. They will contact you shortly.',
    );
  } else {
    const { general_error_title, general_error_text } = strings.errors;
    AlertManager.showAlertInTurn(general_error_title, general_error_text);
  }
}

/** Asks the firm for a colour that none of its standards comes close to, once the user has confirmed it. */
export function requestFalcrestCustomMatch(...request: Request): void {
  if (isSending) return;
  AlertManager.showAlert(
    'Request Custom Match',
    'Would you like to contact FALCREST to request a custom match?',
    [
      { text: 'Confirm request', onPress: () => void send(request) },
      { text: strings.buttons.cancel, style: 'cancel' },
    ],
  );
}
