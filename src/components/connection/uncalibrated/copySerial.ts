/*
 * Shows the serial in an alert and starts the clipboard write without waiting for it.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import { clipboard } from '@/platform/clipboard';

/** English in every language. */
export function copySerial(serial: string): void {
  AlertManager.showAlert('Copied to clipboard', serial);
  void clipboard.write(serial);
}
