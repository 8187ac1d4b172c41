import { AlertManager } from '@/app/alerts/AlertManager';
import { strings } from '@/i18n/strings';

/** To whoever has scanned into parts that others had completed by then. */
export function tellOfSurplus(...parts: string[]): void {
  const { scan_save_failed_title, scan_surplus_body } = strings.quality_control;
  AlertManager.showAlertInTurn(scan_save_failed_title, scan_surplus_body({ part: parts.join(', ') }));
}
