import { strings } from '@/i18n/strings';
import { AlertManager } from '../alerts/AlertManager';

let wasShown = false;

/** Once per run is enough: the user cannot mend it from inside the app. */
export function showStorageFullAlert(): void {
  if (wasShown) return;
  try {
    AlertManager.showAlert(strings.errors.device_storage_full_title, strings.errors.device_storage_full_text);
    wasShown = true;
  } catch {
    // The next full storage tries again.
  }
}
