/*
 * Answers a failed scan according to the error's code: with an alert, a request to calibrate, or a
 * move to another page. A closed shutter has its own helper, because the answer there depends on
 * which device is connected. Codes without a case of their own, and errors without a code, end in
 * the general failure alert.
 */
import { Alerts } from '@/app/alerts/Alerts';
import { appEnvironment } from '@/app/environment';
import { strings } from '@/i18n/strings';
import { toRecord, toText } from '@/lib/json';
import { askForCalibration } from './askForCalibration';
import { ConnectionManager } from './ConnectionManager';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';
import { ignoreCapWarnings } from './scanning/ignoreCapWarnings';

const { AlertManager } = Alerts;

function tellOfClosedShutter(): void {
  // Without a connected device the optional call gives undefined, so this branch is taken then
  // too.
  if (!ConnectionManager.connectedDevice?.isColorZephor1()) {
    appEnvironment().navigate({ routeName: 'ShutterNotice-Screen' });
    return;
  }
  const { errors, buttons } = strings;
  AlertManager.showAlert(errors.scan_failure_title, errors.scan_cap_on_text, [
    // If it can't be stored it holds until the next start.
    { text: buttons.dont_show_again, onPress: () => void ignoreCapWarnings().catch(() => {}) },
    { text: buttons.ok },
  ]);
}

/** Tells the user why a scan failed, and leads to where it can be helped. */
export function showScanErrorAlert(error: unknown): void {
  const code = errorCodeOf(error);
  const { scan_failure_title, scan_failure_text } = strings.errors;
  // Only the last two cases use this title; the others bring their own wording or page.
  const title = code ? `${scan_failure_title} (${code})` : scan_failure_title;
  switch (code) {
    case ErrorCodes.ShutterClosedError.code:
      tellOfClosedShutter();
      break;
    case ErrorCodes.ErrDeadBatteryIOS:
      Alerts.LowBattery.show();
      break;
    case ErrorCodes.DeviceNotCalibratedByUser:
      // Calibration needs a connected instrument, and the connection may be gone by the time the
      // error arrives.
      if (ConnectionManager.connectedDevice) askForCalibration();
      else appEnvironment().navigate({ routeName: 'Connect' });
      break;
    case ErrorCodes.SoftwareScanTimeout:
      // A thrown value that is no object becomes an empty record here, so the alert gets no text
      // instead of the lookup throwing.
      AlertManager.showAlert(title, toText(toRecord(error).message));
      break;
    default:
      AlertManager.showAlert(title, scan_failure_text);
  }
}
