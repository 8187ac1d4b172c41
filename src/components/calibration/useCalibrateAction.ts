/*
 * Wraps calibration for a button: it chooses the way by model, keeps a busy flag and deals with
 * failure. Models calibrated on tiles go to their own page, and the others are calibrated right
 * here. If that fails, an instrument with a shutter is sent to a page that asks for it to be
 * closed, and the others get an alert.
 */
import { useNavigation } from '@react-navigation/native';
import { Alerts } from '@/app/alerts/Alerts';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { calibrateAndRecord } from '@/instrument/calibration/calibrateAndRecord';
import { ErrorCodes } from '@/instrument/ErrorCodes';
import { errorCodeOf } from '@/instrument/errorCodeOf';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { calibrationCallbacks } from './shutter/calibrationCallbacks';

interface CalibrateOptions {
  onSuccess?(): void;
  dismissOnSuccess?: boolean;
}

/** Calibrates the connected instrument in the way that its model needs. */
export function useCalibrateAction({ onSuccess, dismissOnSuccess = false }: CalibrateOptions = {}) {
  const navigation = useNavigation();
  const device = useConnectedDeviceInfo();
  const { isBusy: isCalibrating, oneAtATime } = useOneAtATime();

  const calibrate = async () => {
    try {
      await calibrateAndRecord();
    } catch (error) {
      // An instrument that has gone closes the page.
      if (errorCodeOf(error) === ErrorCodes.DeviceDisconnected || !navigation.isFocused()) return;
      if (device?.hasShutter) {
        // Set before the page opens, so that it finds the callback of this caller. An absent
        // onSuccess overwrites the one left by an earlier caller.
        calibrationCallbacks.onSuccess = onSuccess;
        navigation.navigate('CloseShutterForCalibration');
      } else Alerts.ZephorCalibrationError.show();
      return;
    }
    // Stands outside the try, so that an error thrown by the callback isn't taken for a failed
    // calibration.
    onSuccess?.();
    if (dismissOnSuccess) goBackIfInFront(navigation);
  };

  const handleCalibrate = async () => {
    if (device?.isCalibratedOnTiles) navigation.navigate('Brantix1CalibrationScreen');
    else await oneAtATime(calibrate);
  };

  return { handleCalibrate, isCalibrating };
}
