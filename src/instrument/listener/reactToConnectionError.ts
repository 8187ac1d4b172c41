import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import type { ConnectionErrorInfo } from '@/app/state/DeviceConnectionStatus';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { ErrorCodes } from '../ErrorCodes';
import { instrumentEnvironment } from '../environment';
import { getDevicePolicyInfo } from '../getDevicePolicyInfo';
import { hasBleRestrictions } from '../hasBleRestrictions';

interface WaysOut {
  /** Nothing when no instrument was being connected. */
  retry?: () => void;
  unpair(): Promise<void>;
}

/** The data of an instrument could not be fetched, as ios says it. */
const noNetworkIOS = '-1009';

const goBack = () => void instrumentEnvironment().goBack();

function restartColorLibrary(): void {
  if (!CurrentUser.active_subscription) return;
  instrumentEnvironment()
    .startColorLibrary()
    .then(goBack, () => {});
}

/** A company's rules can be the reason on a phone that it manages. */
async function tellOfNoDevices(code: string): Promise<void> {
  if (hasBleRestrictions(await getDevicePolicyInfo())) {
    const { mdm_bluetooth_restricted_title, mdm_no_devices_found } = strings.errors;
    dialogs.alert(mdm_bluetooth_restricted_title, mdm_no_devices_found, [
      { text: strings.buttons.ok, onPress: goBack },
    ]);
  } else Alerts.GeneralDeviceConnectionError.show(code, undefined, goBack);
}

/** Tells the user why no connection came about, and offers what may help. */
export async function reactToConnectionError(
  { code, data }: ConnectionErrorInfo,
  { retry, unpair }: WaysOut,
): Promise<void> {
  switch (code) {
    case ErrorCodes.BluetoothLeScannerError:
      if (data?.android_error_code) Alerts.BluetoothLeScannerError.show(data.android_error_code, goBack);
      break;
    case ErrorCodes.ServicesDiscoveryFailure:
    case ErrorCodes.AlignmentDownloadFailed:
    case ErrorCodes.NotCalibratedDevice:
    case ErrorCodes.NotBatchedDevice:
      Alerts.ColorScannerError.show(code);
      break;
    case ErrorCodes.CalibrationDataNetworkFailed:
    case noNetworkIOS:
      Alerts.InternetConnectionRequiredAlert.show(() => retry?.());
      break;
    case ErrorCodes.NativeSDKInitializationFailed:
    case ErrorCodes.UnInitializedNativeSDK:
      restartColorLibrary();
      break;
    case ErrorCodes.ZeroDevicesFoundError:
      // The search found nothing, whatever becomes of the stored instrument.
      await unpair().catch(() => {});
      await tellOfNoDevices(code);
      break;
    default:
      Alerts.GeneralDeviceConnectionError.show(code, retry, goBack);
  }
}
