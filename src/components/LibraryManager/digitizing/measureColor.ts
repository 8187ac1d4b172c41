/*
 * Takes a fresh reading to its place in the library: it looks for a warning, lets the user decide
 * if there is one, saves, starts a sync and moves on to the next step. Cancelling drops the
 * reading without a change.
 */
import { AlertManager } from '@/app/alerts/AlertManager';
import type { ColorReading } from '@/color/ColorReading';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { nowISO } from '@/i18n/dates';
import { strings } from '@/i18n/strings';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { dialogs } from '@/platform/dialogs';
import { enteredBy } from '../enteredBy';
import { libraryManagerSettings } from '../libraryManagerSettings';
import type { OpenLibrary, ScanTarget } from '../products/OpenLibrary';
import { warningFor } from './warningFor';

export function tellScanNotSaved(): void {
  const { scan_save_failed_title, scan_save_failed_body } = strings.quality_control;
  AlertManager.showAlertInTurn(scan_save_failed_title, scan_save_failed_body);
}

/**
 * The order matters: a failed save ends here with an alert, so neither the sync nor the advance
 * happens for a reading that wasn't kept.
 */
async function keepReading(library: OpenLibrary, target: ScanTarget, reading: ColorReading): Promise<void> {
  let measured: ScanTarget;
  try {
    measured = await library.save(target, (detail) => {
      detail.updated_at = nowISO();
      detail.addMCFromColorReading(reading, enteredBy());
    });
  } catch {
    tellScanNotSaved();
    return;
  }
  // Not awaited, so a slow sync doesn't hold up the next scan.
  void QPSyncMan.Instance.startSync();
  library.advance(measured, await libraryManagerSettings.scanningMode().catch(() => false));
}

/** Makes a reading the measurement of a colour; the user is asked first when something speaks against it. */
export async function measureColor(
  library: OpenLibrary,
  target: ScanTarget,
  reading: ColorReading,
): Promise<void> {
  const keep = () => void keepReading(library, target, reading);
  // If the setting can't be read, warnings are shown, as a needless question does less harm than a
  // wrong measurement.
  const isAsking = await libraryManagerSettings.showWarningDialogs().catch(() => true);
  const warning = isAsking && warningFor(target, reading, ConnectionManager.connectedDevice?.model ?? '');
  if (!warning) return keep();
  dialogs.alert(strings.common.warning, warning.message, [
    { text: warning.confirmation, onPress: keep },
    { text: strings.buttons.cancel, style: 'cancel' },
  ]);
}
