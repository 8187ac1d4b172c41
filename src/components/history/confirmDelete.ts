/*
 * Asks before something is deleted. It returns nothing, so the caller's work belongs in onConfirm,
 * which only the destructive button runs; the cancel button has no handler.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';

export interface DeleteQuestion {
  title: string;
  message: string;
}

export const confirmDelete = ({ title, message }: DeleteQuestion, onConfirm: () => void): void =>
  AlertManager.showAlert(
    title,
    message,
    [
      { text: strings.buttons.confirm_delete, style: 'destructive', onPress: onConfirm },
      { text: strings.buttons.cancel, style: 'cancel' },
    ],
    { cancelable: true },
  );
